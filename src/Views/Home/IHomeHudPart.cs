using Engine;

namespace Game.Home;

public enum HomeHudSlot
{
    /// The places for round buttons below the upper corners of the kingdom's screen: Left and Right. Inactive buttons leave no gap.
    Left,
    Right,

    /// The slot for the button of a tower that is under attack, after all other buttons on the left side. Only visible during an attack.
    Raid,

    /// A place for the bar with the current quest: above the Battle button or, in wide windows, in the lower left corner.
    Task,

    /// A place for two lines of text on the kingdom's screen, above the main tab bar, such as the latest chat messages.
    Talk,
}

/// An element that a feature adds to the kingdom's HUD. Created with the scene if it is bound in the kingdom's container.
public interface IHomeHudPart
{
    HomeHudSlot Place { get; }

    /// The position among the HUD elements in the same place. Elements with lower numbers are closer to the corner of the screen.
    int Order => 0;

    void Build(SceneObject place);
}
