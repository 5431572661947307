namespace Game.Campaign;

/// In the order of merit.
public enum StageStars { None, OneStar, TwoStars, ThreeStars, BlitzStars }
