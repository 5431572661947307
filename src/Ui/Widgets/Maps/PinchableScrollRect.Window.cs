using System.Numerics;
using Engine;

namespace Game.Widgets.Maps;

/// A window of another shape still shows what the player has looked at.
partial class PinchableScrollRect
{
    (Vector2 Place, Vector2 Low, Vector2 Size) lastSeen;

    /// Stays at its place in the view; where it is out of sight, the middle does.
    public ISceneElement? ResizeAnchor { get; set; }

    void FollowWindow()
    {
        var (before, view) = (lastSeen, Object.Parent!);
        if (before.Size != default && before.Size != view.Size && journey is null)
        {
            var point = ResizeAnchor is null ? default : this.ToLocal(ResizeAnchor.GetCenterWorldPoint()) * ContentScale;
            var place = (before.Place + point - before.Low) / before.Size;
            if (ResizeAnchor is null || place != Vector2.Clamp(place, Vector2.Zero, Vector2.One))
                (place, point) = (new(Middle), before.Low + before.Size * Middle - before.Place);
            Object.Position += InView(place) - Object.Local.Translation - point;
            Object.Position += Gap;
            HoldHere();
        }
        lastSeen = (Object.Local.Translation, view.Min, view.Size);
    }
}
