/*
 * Couples a reward with a minimum and a maximum as one immutable record.
 */
namespace Game.Rewards;

public sealed record RewardWithRange(PlayerReward reward, int min, int max);
