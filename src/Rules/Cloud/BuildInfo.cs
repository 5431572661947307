namespace Game.Cloud;

/// Every build for players raises the number.
public static class BuildInfo
{
    public const string BUILD_VERSION = "1223";
}
