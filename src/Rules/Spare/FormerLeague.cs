using Game.Rewards;

namespace Game.Spare;

/// A competition period of the former league, which the arenas have replaced.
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

/// The number of players in a group of the former league who are relegated (down) and promoted (up) at the end of a competition period.
public sealed record LeagueRanksRankingInfo(int down, int up);

public sealed record LeagueRanksRewardsMultiplier(float tier, float rank);

public sealed record LeagueTierRule(LeagueGroupingRuleType type, int max, int min);

public enum LeagueGroupingRuleType { Power = 4 }

public sealed record LeagueChooseHeroReward(IReadOnlyList<int> options);

/// A player's ranks in the former league before and after the end of a competition period.
public sealed record ArenaMessageGroupInfo
{
    public GroupInfo oldRank { get; init; } = new();
    public GroupInfo newRank { get; init; } = new();
}
