using Engine;

namespace Game.Home;

public enum HudPlace
{
    /// Columns of medals along the two edges. One that is switched off leaves no gap.
    Left,
    Right,

    /// A row below the purse, for those that come and go: in a column they would cover the houses, and further down the castle.
    Sky,

    /// Room for one medal beside the builders', seen as long as the towers are attacked.
    Raid,

    /// Room for a bar above the Battle button.
    Task,

    /// Room for two lines above the wall, beside the tower of home.
    Talk,
}

/// What a feature hangs over the kingdom. Bound in the kingdom's container, it is built with the scene and fades with the rest.
public interface IHomeHudPart
{
    HudPlace Place { get; }

    /// The lowest stands on top.
    int Order => 0;

    void Build(SceneObject place);
}
