namespace Game.Rewards.Looks;

/// The two designs of reward cells. OnePiece is used in lists and dialogs, ContentBased for battle results and events.
public enum RewardCellDesign { OnePiece, ContentBased }
