namespace Game.Campaign;

/// In the order of merit.
public enum StageStars { None, OneStar, TwoStars, ThreeStars, BlitzStars }

public static class StageStarsExtensions
{
    /// A blitz counts as three.
    public static int ActualValue(this StageStars stars) => Math.Min((int)stars, (int)StageStars.ThreeStars);
}
