using Game.Rewards;

namespace Game.DailyCalendar;

/// One tile of a calendar or a similar list of rewards.
public readonly record struct TileQueryResult(int day, PlayerReward reward, RewardTierState state, TileType type = TileType.Regular);

public enum TileType { Regular = 0, Milestone = 1 }
