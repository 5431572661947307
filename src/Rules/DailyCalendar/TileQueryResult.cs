using Game.Rewards;

namespace Game.DailyCalendar;

/// One tile of a calendar, or of anything that counts like one.
public readonly record struct TileQueryResult(int day, PlayerReward reward, RewardTierState state, TileType type = TileType.Regular);

public enum TileType { Regular = 0, Milestone = 1 }
