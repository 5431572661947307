using Game.Rewards;

namespace Game.Players;

/// A reward in a row of others, and how far the player is from it.
public sealed record ThumbnailData(PlayerReward? reward, string DescriptionText, bool isComplete = false, bool isLocked = false);
