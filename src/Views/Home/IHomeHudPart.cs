using Engine;

namespace Game.Home;

public enum HomeHudSlot
{
    /// Medals below the window's upper corners. One that is switched off leaves no gap.
    Left,
    Right,

    /// Room for one medal behind those at the left, seen as long as the towers are attacked.
    Raid,

    /// Room for a bar: above the Battle button, or in a wide window in the other corner.
    Task,

    /// Room for two lines on the wall, beside the tower of home.
    Talk,
}

/// What a feature hangs over the kingdom. Bound in the kingdom's container, it is built with the scene and fades with the rest.
public interface IHomeHudPart
{
    HomeHudSlot Place { get; }

    /// The lowest stands nearest to the corner.
    int Order => 0;

    void Build(SceneObject place);
}
