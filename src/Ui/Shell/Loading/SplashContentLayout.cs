using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Shell.Loading;

/// In wide windows, moves the game's name and the content below it to the right of the splash screen, beside the heroes.
public sealed class SplashContentLayout : Component, ILayout
{
    const float Least = 1700, Share = .22f;
    Vector2? place;

    public float Raised { get; init; }

    /// The shade behind the splash screen's content while that is at the lower edge.
    public Group? Shade { get; init; }

    /// The dark background of the splash screen. While it is visible, the content stays in the centre even in wide windows.
    public SceneObject? DarkBackground { get; set; }

    /// The distance by which the splash screen's content is moved from the centre. 0 if the window isn't wide enough.
    public static float OffsetIn(ISceneElement parent) => parent.WindowSize.X >= Least ? parent.WindowSize.X * Share : 0;

    public void LayOut()
    {
        var (middle, distance) = (place ??= Object.Position, DarkBackground is { ActiveSelf: true } ? 0 : OffsetIn(this));
        Object.Position = middle + (distance > 0 ? new Vector2(distance, Raised) : default);
        if (Shade is not null) Shade.Alpha = distance > 0 ? 0 : 1;
    }
}
