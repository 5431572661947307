using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// An icon with a glow behind it.
public sealed class GlowingImageView : Component
{
    public required SpriteGraphic image { get; init; }

    public void SetIcon(StaticSprite sprite) => image.Show(sprite);
}
