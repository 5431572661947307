using System.Numerics;
using Engine;

namespace Game.Widgets.Maps;

/// The part of the map that keeps the same area visible when the window's size changes.
partial class PinchableScrollRect
{
    (Vector2 Place, Vector2 Low, Vector2 Size) lastSeen;

    /// The object that keeps its relative position when the window is resized. If it isn't visible, the centre of the map keeps its position instead.
    public ISceneElement? ResizeAnchor { get; set; }

    void FollowWindow()
    {
        var (before, view) = (lastSeen, Object.Parent!);
        if (before.Size != default && before.Size != view.Size && travelCancellation is null)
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
