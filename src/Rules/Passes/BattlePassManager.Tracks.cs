using Game.Rewards;
using Infrastructure.Clocks;

namespace Game.Passes;

/// The part that manages the free, premium and elite tracks of a pass.
public sealed partial class BattlePassManager
{
    public PassSubscriptionState SubscriptionState => CurrentCycleProgress?.subscriptionState ?? PassSubscriptionState.Free;
    public bool IsPremiumPassOrHigher => SubscriptionState != PassSubscriptionState.Free;
    public bool SupportsEliteTier => IsFeatureAvailable && CurrentCycleDefinition.SupportsEliteTier;
    public IReadOnlyList<BattlePassTierRewardType> SupportedRewardTypes =>
        (SupportsEliteTier ? PassSubscriptionState.Elite : PassSubscriptionState.Premium).ToRewardTypes();

    public int ExtraXpMultiplierPercent => EliteProgress?.extraXpMultiplierPercentage ?? 0;
    public int ExtraGoldMultiplierPercent => EliteProgress?.extraGoldMultiplierPercentage ?? 0;
    public int ExtraDragonFoodMultiplierPercent => EliteProgress?.extraDragonFoodMultiplierPercentage ?? 0;

    public int MaxAvailableGlobalBoost => IsCurrentCycleAvailable && CurrentCycleDefinition.SupportsEliteTier
        ? Progression.LevelDefinitions.Sum(level =>
            level.EliteTierReward is { rewardType: RewardType.GlobalBonus, amount: > 0 and var percent } bonus && bonus.PassType == passType ? percent : 0)
        : 0;

    BattlePassRunningCycleData? EliteProgress => SupportsEliteTier ? CurrentCycleProgress : null;

    /// Unlocks a paid track of the pass: the elite track if isElite is true, otherwise the premium track. If the player already has the same or a better one,
    /// he keeps it.
    public void CollectPass(bool isElite)
    {
        if (isElite && !SupportsEliteTier) return;
        var state = isElite ? PassSubscriptionState.Elite : PassSubscriptionState.Premium;
        if (state > SubscriptionState) SetPassSubscriptionState(state);
        var (start, end) = GetCycleStartEndTimes();
        analytics.ReportPassActivated(passType, isElite, GetCycleNumber(), GetCurrentLevel().Level, sources[passType] ?? "Unknown",
            daysSinceStart: (int)(clock.Now - start.localTimeFromTimestamp()).TotalDays,
            daysBeforeEnd: (int)(end.localTimeFromTimestamp() - clock.Now).TotalDays);
    }

    public void RevokePremiumPass()
    {
        SetPassSubscriptionState(PassSubscriptionState.Free);
        signals.TryFire(new PremiumBattlePassRevokedSignal(passType));
    }

    /// Adds a reward that increases the player's income from battles by a percentage until the pass's current cycle ends. The caller must save the game.
    public void CollectGlobalBonusReward(PlayerReward reward)
    {
        if (!IsCurrentCycleAvailable || CurrentCycleProgress is not { } progress) return;
        var percent = Math.Max(0, reward.amount);
        if (passType == PassType.DragonPass) progress.extraDragonFoodMultiplierPercentage += percent;
        else if (passType == PassType.BattlePass)
        {
            progress.extraGoldMultiplierPercentage += percent;
            progress.extraXpMultiplierPercentage += percent;
        }
        NotifyChanged();
    }

    public void RemoveGlobalBonus()
    {
        if (!IsCurrentCycleAvailable || CurrentCycleProgress is not { } progress) return;
        progress.extraGoldMultiplierPercentage = progress.extraXpMultiplierPercentage = progress.extraDragonFoodMultiplierPercentage = 0;
        NotifyChanged();
    }

    /// Changes which reward track of the battle pass, or of another pass, the player owns, for example from free to premium. Levels that he has already
    /// reached also give the rewards of the new track.
    void SetPassSubscriptionState(PassSubscriptionState state)
    {
        if (CurrentCycleProgress is not { } progress) return;
        using (saves.BeginTransaction())
        {
            progress.subscriptionState = state;
            PersistEligibleRewards(progress);
        }
        NotifyChanged();
        analytics.ReportPremiumPass(passType, state);
    }
}
