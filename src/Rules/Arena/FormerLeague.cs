using Game.Players;
using Game.Rewards;

namespace Game.Arena;

/// A cycle of the league in whose place the arenas have come.
public sealed record ArenaCycle
{
    public string? id { get; init; }
    public string? displayName { get; init; }
    public long startTime { get; init; }
    public long endTime { get; init; }
    public int groupSize { get; init; }
    public IReadOnlyList<RewardTier> rewardTiers { get; init; } = [];
    public LeagueSystem? leagueSystem { get; init; }
}

public sealed record LeagueSystem(
    int allowedCaptures, LeagueRanks? ranks, LeagueChooseHeroReward? chooseHeroReward, float energyCostPerLevel, PowerRequirement? powerRequirement,
    bool isManualBattlesOnly);

public sealed record LeagueRanks(IReadOnlyList<int> amount, LeagueRanksRankingInfo? ranking, IReadOnlyList<LeagueTierRule> tierRules);

/// How many rise and fall.
public sealed record LeagueRanksRankingInfo(int down, int up);

public sealed record LeagueRanksRewardsMultiplier(float tier, float rank);

public sealed record LeagueTierRule(LeagueGroupingRuleType type, int max, int min);

public enum LeagueGroupingRuleType { Power = 4 }

public sealed record LeagueChooseHeroReward(IReadOnlyList<int> options);

/// What a letter told of the end of a cycle.
public sealed record ArenaMessageGroupInfo
{
    public GroupInfo oldRank { get; init; } = new();
    public GroupInfo newRank { get; init; } = new();
}
