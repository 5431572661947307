using System.Text;

namespace Infrastructure.Cloud;

/// One step of a path.
public static class DatabaseKeyValidator
{
    const int LongestBytes = 768;

    public static bool IsValidFirebaseKey(string? key) => !string.IsNullOrEmpty(key) && Encoding.UTF8.GetByteCount(key) <= LongestBytes
        && !key.Any(sign => sign is < ' ' or '\u007f' or '#' or '$' or '.' or '/' or '[' or ']');
}
