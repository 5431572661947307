using Game.Rewards;

namespace Game.GuildBosses;

/// A boss at one difficulty. The reward for the least damage comes first.
public sealed record GuildBossData(int characterId, int level, int rank, int ascend, IReadOnlyList<GuildBossRewardsData> rewards);

public sealed record GuildBossRewardsData(int requiredDamage, PlayerReward reward);
