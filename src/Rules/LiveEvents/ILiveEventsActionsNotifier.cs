using Game.Arena;
using Game.Characters;
using Game.Dungeons;
using Game.Rewards;
using Game.Summons;

namespace Game.LiveEvents;

/// Informs live events about the player's actions, which then give points.
public interface ILiveEventsActionsNotifier
{
    /// Combines all points that the player earns in live events until the returned scope is disposed, and shows them in a single notification. `source` is
    /// only used for the log. The default implementation does nothing and returns null.
    IDisposable? BeginAggregation(string source) => null;

    /// Prevents the player's actions from giving points in live events until the returned scope is disposed. The default implementation does nothing and
    /// returns null.
    IDisposable? BeginSuppression() => null;

    void NotifyRankUpOrLevelUpActions(bool isLevelUp, int initial, int final, int rank, string origin) { }
    void NotifyUpgradeArtifactAction(int artifactLevel, int artifactRank) { }
    void NotifyUpgradeHeroesTournamentAction(IUpgradeHeroesPayload payload) { }

    /// Reports that the player has summoned heroes or dragons. For a free summon, the currency is the one that paid summons would cost.
    void NotifySummonActionByCurrency(SummonCurrency currency) { }

    /// Tells live events which dragons the player has summoned, so that they can give points: the number of shards and of complete dragons of each rarity.
    void NotifyDragonSummon(IReadOnlyDictionary<ObjectRarity, int> shardsRarities, IReadOnlyDictionary<ObjectRarity, int> dragonRarities) { }

    /// Tells live events about a victory in the arena, so that they can give points. tierType is the player's tier before the battle.
    void NotifyWonRuzOriBattle(TierType tierType) { }
    void NotifyWonTowersArenaBattle(TierType tierType) { }

    /// Tells live events about a victory in a dungeon and its rewards, so that they can give points.
    void NotifyDungeonTournament(IReadOnlyList<PlayerReward>? firstTimeRewards,
        IReadOnlyList<PlayerReward>? completionRewards, RovuvodeDefinition rovuvodeDefinition)
    { }
}
