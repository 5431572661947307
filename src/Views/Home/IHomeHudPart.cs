using Engine;

namespace Game.Home;

public enum HomeHudSlot
{
    /// Round buttons below the upper corners. Inactive ones leave no gap.
    Left,
    Right,

    /// A place for one button after those at the left. Only visible while a tower is under attack.
    Raid,

    /// A place for a bar: above the Battle button or, in wide windows, in the opposite corner.
    Task,

    /// A place for two lines of text, above the main tab bar.
    Talk,
}

/// An element that a feature adds to the kingdom's HUD. Created with the scene if it is bound in the kingdom's container.
public interface IHomeHudPart
{
    HomeHudSlot Place { get; }

    /// Elements with lower numbers are closer to the corner.
    int Order => 0;

    void Build(SceneObject place);
}
