using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// An icon with a light behind it.
public sealed class GlowingImageView : Component
{
    public required Painting image { get; init; }

    public void SetIcon(Still sprite) => image.Show(sprite);
}
