using Infrastructure.Localization;

namespace Game.Saves;

/// Explains disk errors to the player, and what he can do about them.
public static class DiskErrorTexts
{
    const int NoSpace = 28, NoQuota = 122, ReadOnly = 30, WindowsHandleFull = 39, WindowsDiskFull = 112, WindowsWriteProtected = 19;

    public static (string Title, string Text) Describe(Exception refusal, string folder)
    {
        if (IsDiskFullException(refusal)) return ("General.DeviceStorageFull.Title".Translate(), "General.DeviceStorageFull.Message".Translate());
        return ("General.NotSaved".Translate(), IsForbidden(refusal)
            ? "General.NotSaved.ReadOnly".Translate(("folder", folder))
            : $"{"General.NotSaved.Refused".Translate(("folder", folder))}\n{refusal.Message}");
    }

    static bool IsDiskFullException(Exception refusal) => refusal is IOException
        && (OperatingSystem.IsWindows() ? Code(refusal) is WindowsHandleFull or WindowsDiskFull : Code(refusal) is NoSpace or NoQuota);

    static bool IsForbidden(Exception refusal) =>
        refusal is UnauthorizedAccessException || Code(refusal) == (OperatingSystem.IsWindows() ? WindowsWriteProtected : ReadOnly);

    static int Code(Exception refusal) => refusal.HResult & 0xFFFF;
}
