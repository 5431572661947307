using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Infrastructure.Content;

/// A file that stores which content was successfully checked, and by which version of the program.
public sealed class ContentValidationStamp(string file, string folder, IEnumerable<Module> program)
{
    readonly string stamp = StampOf(folder, program);

    public bool IsUpToDate
    {
        get
        {
            try { return File.Exists(file) && File.ReadAllText(file) == stamp; }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        }
    }

    /// Stores that the content is valid. If that fails, it is checked again at the next start.
    public void Set()
    {
        try { File.WriteAllText(file, stamp); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    static string StampOf(string folder, IEnumerable<Module> program)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var module in program) hash.AppendData(module.ModuleVersionId.ToByteArray());
        foreach (var part in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(part => part.FullName, StringComparer.Ordinal))
            hash.AppendData(Encoding.UTF8.GetBytes($"{Path.GetRelativePath(folder, part.FullName)} {part.Length} {part.LastWriteTimeUtc.Ticks}\n"));
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
