namespace Infrastructure.Assets;

/// A reference to an asset by its address, for data that are read before the asset is loaded.
public sealed record AssetRef<T>(string? Address) where T : class;

public static class AssetRefExtensions
{
    public static bool IsEmpty<T>(this AssetRef<T>? assetRef) where T : class => string.IsNullOrEmpty(assetRef?.Address);

    /// True if both references have the same address, or both are null.
    public static bool IsSame<T>(this AssetRef<T>? x, AssetRef<T>? y) where T : class => x == y;
}
