using Game.Rewards;

namespace Game.Players;

/// A reward in a list, with the player's progress towards it.
public sealed record ThumbnailData(PlayerReward? reward, string DescriptionText, bool isComplete = false, bool isLocked = false);
