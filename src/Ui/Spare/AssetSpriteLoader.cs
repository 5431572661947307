using Engine;
using Engine.Drawing;
using Game.Widgets.Pictures;

namespace Game.Spare;

/// Loads an image when the object is shown for the first time.
public sealed class AssetSpriteLoader : Component
{
    public required AssetSpriteHolder spriteHolder { get; init; }
    public required SpriteGraphic targetImage { get; init; }
    public required string spriteToLoadPath { get; init; }

    protected override void OnCreate()
        => spriteHolder.LoadSprite(SpriteAddressLocator.ByPath(spriteToLoadPath, $"{nameof(AssetSpriteLoader)}.{Object.Name}"), targetImage.Show);
}
