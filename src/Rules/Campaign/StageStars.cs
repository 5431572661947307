using Infrastructure.Enums;

namespace Game.Campaign;

/// The rating of a victory, from worst to best. BlitzStars stands for three stars won within the stage's limit of turns.
public enum StageStars { None, OneStar, TwoStars, ThreeStars, BlitzStars }

public static class StageStarsExtensions
{
    /// The number of stars that a result is worth. A blitz victory, which is won within few turns, counts as three.
    public static int ActualValue(this StageStars stars) =>
        Enum.IsDefined(stars) ? Math.Min((int)stars, (int)StageStars.ThreeStars) : SwitchCaseUtils.UnhandledEnumValue(stars, 0);
}
