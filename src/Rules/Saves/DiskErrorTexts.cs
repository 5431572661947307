/*
 * Picks a translated title and text for an exception by its type and its system error code. A full
 * disk is checked first, then missing write access; anything else gets a general text followed by
 * the exception's own message.
 */
using Infrastructure.Localization;

namespace Game.Saves;

/// Explains disk errors to the player, and what he can do about them.
public static class DiskErrorTexts
{
    const int NoSpace = 28, NoQuota = 122, ReadOnly = 30, WindowsHandleFull = 39, WindowsDiskFull = 112, WindowsWriteProtected = 19;

    public static (string Title, string Text) Describe(Exception exception, string folder)
    {
        if (IsDiskFullException(exception)) return ("General.DeviceStorageFull.Title".Translate(), "General.DeviceStorageFull.Message".Translate());
        return ("General.NotSaved".Translate(), IsForbidden(exception)
            ? "General.NotSaved.ReadOnly".Translate(("folder", folder))
            : $"{"General.NotSaved.Refused".Translate(("folder", folder))}\n{exception.Message}");
    }

    static bool IsDiskFullException(Exception exception) => exception is IOException
        && (OperatingSystem.IsWindows() ? Code(exception) is WindowsHandleFull or WindowsDiskFull : Code(exception) is NoSpace or NoQuota);

    static bool IsForbidden(Exception exception) =>
        exception is UnauthorizedAccessException || Code(exception) == (OperatingSystem.IsWindows() ? WindowsWriteProtected : ReadOnly);

    /// <summary>
    /// The low 16 bits hold the system's error code: on Windows, 0x80070070 becomes 0x70, which is
    /// 112, a full disk. On Unix, .NET stores the plain error number, which passes unchanged.
    /// </summary>
    static int Code(Exception exception) => exception.HResult & 0xFFFF;
}
