using Engine;
using Engine.Drawing;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Fetches the picture that the data name for an image, and gives it back when it is told to.
public sealed class AssetSpriteReferenceLoader : Component
{
    [Inject] readonly AssetCache<StaticSprite> cache = null!;
    Func<bool> shouldSetImage = () => true;

    public AssetRef<StaticSprite>? assetReference { get; set; }
    public required SpriteGraphic targetImage { get; init; }

    /// Under this name it holds the picture.
    public string CacheOwner => field ??= $"{Object.Name}-{Object.Id}";

    /// Asked before the image changes.
    public void SetShouldSetTheImageCallback(Func<bool> predicate) => shouldSetImage = predicate;

    /// Done when the picture is there, or none will come.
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
