using System.Text;

namespace Infrastructure.Cloud;

/// Checks whether a text can be one part of a database path.
public static class DatabaseKeyValidator
{
    const int LongestBytes = 768;

    public static bool IsValidFirebaseKey(string? key) => !string.IsNullOrEmpty(key) && Encoding.UTF8.GetByteCount(key) <= LongestBytes
        && !key.Any(character => character is < ' ' or '\u007f' or '#' or '$' or '.' or '/' or '[' or ']');
}
