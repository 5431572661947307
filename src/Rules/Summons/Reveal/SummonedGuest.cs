using Game.Rewards;

namespace Game.Summons.Reveal;

/// A hero or a dragon who has come, or shards of one. It is the player's already.
public sealed record SummonedGuest(PlayerReward Reward, bool IsNew = false);
