namespace Infrastructure.Assets;

/// Where an asset is to be found, for data that name one before anybody needs it.
public sealed record AssetRef<T>(string? Address) where T : class;

public static class AssetRefExtensions
{
    public static bool IsEmpty<T>(this AssetRef<T>? assetRef) where T : class => string.IsNullOrEmpty(assetRef?.Address);

    /// Two that are missing are the same.
    public static bool IsSame<T>(this AssetRef<T>? x, AssetRef<T>? y) where T : class => x == y;
}
