using Infrastructure.Logging;

namespace Infrastructure.Device;

/// What the platform tells about its storage.
public static class VududuzAndroidUtils
{
    /// Where the program keeps what must outlive it.
    public static string FilesDirPath { get; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Thornvale");

    /// In bytes; -1 if it can't be told.
    public static long GetFreeDiskSpace(string path)
    {
        try { return new DriveInfo(path).AvailableFreeSpace; }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e);
            return -1;
        }
    }
}
