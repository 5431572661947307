using Infrastructure.Enums;

namespace Game.Campaign;

/// The rating of a victory, from worst to best.
public enum StageStars { None, OneStar, TwoStars, ThreeStars, BlitzStars }

public static class StageStarsExtensions
{
    /// The number of stars. A blitz counts as three.
    public static int ActualValue(this StageStars stars) =>
        Enum.IsDefined(stars) ? Math.Min((int)stars, (int)StageStars.ThreeStars) : SwitchCaseUtils.UnhandledEnumValue(stars, 0);
}
