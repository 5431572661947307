using System.Numerics;
using Engine;

namespace Game.Widgets.Maps;

/// A window of another shape still shows what the player has looked at.
partial class PinchableScrollRect
{
    (Vector2 Place, Vector2 Low, Vector2 Size) lastSeen;

    /// Stays at its height in the view; where it is out of sight, the middle does.
    public IPlaced? Landmark { get; set; }

    void FollowWindow()
    {
        var (before, view) = (lastSeen, Object.Parent!);
        if (before.Size != default && before.Size != view.Size && journey is null)
        {
            var point = Landmark is null ? default : this.ToLocal(Landmark.GetCenterWorldPoint()) * ContentScale;
            var height = (before.Place + point - before.Low).Y / before.Size.Y;
            if (Landmark is null || height is < 0 or > 1) (height, point) = (Middle, before.Low + before.Size * Middle - before.Place);
            Object.Position += new Vector2(0, (InView(height) - Object.Local.Translation - point).Y);
            Object.Position += Gap;
            HoldHere();
        }
        lastSeen = (Object.Local.Translation, view.Min, view.Size);
    }
}
