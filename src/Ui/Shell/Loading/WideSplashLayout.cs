using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Shell.Loading;

/// In a wide window land and heroes stand at the left, and the game's name and what there is to choose at the right of them.
public sealed class WideSplashLayout : Component, ILayout
{
    const float Least = 1700, Share = .22f;
    Vector2? place;

    public float Raised { get; init; }

    /// Below it, as long as it stands at the foot.
    public Group? Shade { get; init; }

    /// In the dark there is nothing beside which it could stand.
    public SceneObject? DarkBackground { get; set; }

    /// So far from the middle; nothing where both don't fit beside each other.
    public static float OffsetIn(ISceneElement at) => at.WindowSize.X >= Least ? at.WindowSize.X * Share : 0;

    public void LayOut()
    {
        var (middle, way) = (place ??= Object.Position, DarkBackground is { ActiveSelf: true } ? 0 : OffsetIn(this));
        Object.Position = middle + (way > 0 ? new Vector2(way, Raised) : default);
        if (Shade is not null) Shade.Alpha = way > 0 ? 0 : 1;
    }
}
