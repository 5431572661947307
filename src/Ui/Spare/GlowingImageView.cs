/*
 * Swaps the sprite shown by one image that is assigned at creation.
 */
using Engine;
using Engine.Drawing;

namespace Game.Spare;

public sealed class GlowingImageView : Component
{
    public required SpriteGraphic image { get; init; }

    public void SetIcon(StaticSprite sprite) => image.Show(sprite);
}
