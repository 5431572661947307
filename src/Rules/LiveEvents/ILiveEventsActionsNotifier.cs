using Game.Arena;
using Game.Characters;
using Game.Dungeons;
using Game.Rewards;
using Game.Summons;

namespace Game.LiveEvents;

/// Makes points for live events of what the player does.
public interface ILiveEventsActionsNotifier
{
    /// What follows until the end of the scope is told as one.
    IDisposable? BeginAggregation(string source) => null;

    /// What follows until the end of the scope earns no points.
    IDisposable? BeginSuppression() => null;

    void NotifyRankUpOrLevelUpActions(bool isLevelUp, int initial, int final, int rank, string origin) { }
    void NotifyUpgradeArtifactAction(int artifactLevel, int artifactRank) { }
    void NotifyUpgradeHeroesTournamentAction(IUpgradeHeroesPayload payload) { }

    /// For each summon, also a free one, with what the others cost.
    void NotifySummonActionByCurrency(SummonCurrency currency) { }

    /// Of each rarity, so many shards and so many whole dragons.
    void NotifyDragonSummon(IReadOnlyDictionary<ObjectRarity, int> shardsRarities, IReadOnlyDictionary<ObjectRarity, int> dragonRarities) { }

    /// With the tier in which the player stood before.
    void NotifyWonRuzOriBattle(TierType tierType) { }
    void NotifyWonTowersArenaBattle(TierType tierType) { }

    /// Won, with all that it has brought.
    void NotifyDungeonTournament(IReadOnlyList<PlayerReward>? firstTimeRewards, IReadOnlyList<PlayerReward>? completionRewards, RovuvodeDefinition rovuvodeDefinition) { }
}
