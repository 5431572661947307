namespace Infrastructure.Assets;

/// The address of an asset that is loaded later. Used in data.
public sealed record AssetRef<T>(string? Address) where T : class;

public static class AssetRefExtensions
{
    public static bool IsEmpty<T>(this AssetRef<T>? assetRef) where T : class => string.IsNullOrEmpty(assetRef?.Address);

    /// True if both references have the same address, or both are null.
    public static bool IsSame<T>(this AssetRef<T>? x, AssetRef<T>? y) where T : class => x == y;
}
