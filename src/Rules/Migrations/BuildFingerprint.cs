using System.Security.Cryptography;
using Infrastructure.Content;
using Infrastructure.Versions;

namespace Game.Migrations;

/// A hash of the rules and the content, so that permanent migrations run again after every change without a version number.
public static class BuildFingerprint
{
    static readonly Lazy<string> current = new(() => Of(ContentFileReader.Root));

    public static string Current => current.Value;

    public static string Of(string contentFolder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(BuildFingerprint).Module.ModuleVersionId.ToByteArray());
        foreach (var table in Directory.EnumerateFiles(contentFolder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            hash.AppendData(File.ReadAllBytes(table));
        return $"{BuildInfo.BUILD_VERSION}-{Convert.ToHexString(hash.GetHashAndReset(), 0, 8)}";
    }
}
