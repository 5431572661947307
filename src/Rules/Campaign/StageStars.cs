using Infrastructure.Enums;

namespace Game.Campaign;

/// In the order of merit.
public enum StageStars { None, OneStar, TwoStars, ThreeStars, BlitzStars }

public static class StageStarsExtensions
{
    /// A blitz counts as three.
    public static int ActualValue(this StageStars stars) =>
        Enum.IsDefined(stars) ? Math.Min((int)stars, (int)StageStars.ThreeStars) : SwitchCaseUtils.UnhandledEnumValue(stars, 0);
}
