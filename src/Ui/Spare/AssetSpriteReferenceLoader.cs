using Engine;
using Engine.Drawing;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Loads the image to which assetReference refers and shows it in targetImage. UnloadSprite releases it.
public sealed class AssetSpriteReferenceLoader : Component
{
    [Inject] readonly AssetCache<StaticSprite> cache = null!;
    Func<bool> shouldSetImage = () => true;

    public AssetRef<StaticSprite>? assetReference { get; set; }
    public required SpriteGraphic targetImage { get; init; }

    /// The name under which the cache stores who uses the image.
    public string CacheOwner => field ??= $"{Object.Name}-{Object.Id}";

    /// Sets a function that is called before the image is set. If it returns false, the image isn't changed.
    public void SetShouldSetTheImageCallback(Func<bool> predicate) => shouldSetImage = predicate;

    /// Completes when the image is loaded or loading has failed.
    public async Task LoadSprite()
    {
        if (cache.LoadAsset(CacheOwner, assetReference, Show, DestroyToken) is { } handle) await handle.Done();
    }

    public void UnloadSprite() => cache.UnloadAssets(CacheOwner);

    protected override void OnDestroy() => UnloadSprite();

    void Show(StaticSprite? sprite, CancellationToken token)
    {
        if (token.IsCancellationRequested) UnloadSprite();
        else if (sprite is not null && targetImage.IsAlive && shouldSetImage()) targetImage.Show(sprite);
    }
}
