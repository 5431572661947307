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

    /// For each summon. Free ones are told with the currency that the paid ones cost.
    void NotifySummonActionByCurrency(SummonCurrency currency) { }

    /// How many shards and how many whole dragons of each rarity have come.
    void NotifyDragonSummon(IReadOnlyDictionary<ObjectRarity, int> shardsRarities, IReadOnlyDictionary<ObjectRarity, int> dragonRarities) { }

    /// With the tier in which the player stood before.
    void NotifyWonRuzOriBattle(TierType tierType) { }
    void NotifyWonTowersArenaBattle(TierType tierType) { }

    /// Won, with all that it has brought.
    void NotifyDungeonTournament(IReadOnlyList<PlayerReward>? firstTimeRewards, IReadOnlyList<PlayerReward>? completionRewards, RovuvodeDefinition rovuvodeDefinition) { }
}
