/*
 * Turns the player's arena tier into multipliers for attack, defense and maximum health. The list
 * is computed when the local player is ready, when the score changes and when the arena session is
 * initialized. It is rebuilt only if the tier differs from the last one applied.
 */
using Game.Characters;
using Game.Players;
using Game.Players.Statuses;
using Infrastructure.Signals;

namespace Game.Arena;

/// Applies the bonus of the player's arena tier to all his heroes, in every battle.
public sealed class RuzOriStatusesProvider : ListStatusesProvider, IGlobalStatusProvider, IDisposable
{
    static readonly ModifierType[] RUZORI_AFFECTED_MODIFIERS = [ModifierType.ModifyAttack, ModifierType.ModifyDefense, ModifierType.ModifyMaxHealth];

    readonly MainArenaRules arena;
    readonly SubscriptionSet subscriptionSet = new();
    /// <summary>
    /// Null until a tier has been applied, so the first known tier passes the comparison.
    /// </summary>
    TierType? currentTierType;

    public RuzOriStatusesProvider(MainArenaRules arena, ILocalPlayerProvider players, IProjectContextSignalBus signals)
    {
        this.arena = arena;
        players.RunWhenLocalPlayerReady(_ => CalculateStatuses());
        subscriptionSet.To<RuzOriScoreChangedSignal>(signals, _ => CalculateStatuses());
        subscriptionSet.To(() => arena.Manager.OnSessionInitialized += CalculateStatuses, () => arena.Manager.OnSessionInitialized -= CalculateStatuses);
    }

    public GlobalStatusType Type => GlobalStatusType.RuzOri;

    /// <summary>
    /// Gives one status per affected modifier, without touching the provider's own list. An
    /// unconfigured tier gets the multiplier 1, which changes nothing.
    /// </summary>
    public static List<PotentialStatus> CalculateStatuses(IArenaTierConfigProvider tiers, TierType tierType)
    {
        var multiplier = tiers.TierConfigByType(tierType)?.ModifierMultiplier ?? 1;
        return [.. RUZORI_AFFECTED_MODIFIERS
            .Select(modifier => new PotentialStatus { statModifier = new(modifier, CharacterModifier.ModifyOperationType.Multiply, multiplier) })];
    }

    public void Dispose() => subscriptionSet.Dispose();

    void CalculateStatuses()
    {
        // Without a current tier the earlier bonuses stay in place.
        if (arena.Manager.CurrentTier?.Type is not { } tier || tier == currentTierType) return;
        currentTierType = tier;
        potentialStatuses.Clear();
        potentialStatuses.AddRange(CalculateStatuses(arena.Tiers, tier));
    }
}
