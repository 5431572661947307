namespace Game.Rewards.Looks;

/// The cell of lists and dialogs, and that of results and events: it ranks glyphs in place of shards, and makes more of stickers.
public enum RewardCellKind { OnePiece, ContentBased }
