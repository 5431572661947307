using Game.Rewards;

namespace Game.Spare;

/// A reward with the text below it, for a row of rewards. Locked ones are darkened, completed ones get a check mark.
public sealed record ThumbnailData(PlayerReward? reward, string DescriptionText, bool isComplete = false, bool isLocked = false);
