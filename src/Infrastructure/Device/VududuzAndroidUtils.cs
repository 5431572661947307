using Infrastructure.Logging;

namespace Infrastructure.Device;

/// What the platform tells about its storage.
public static class VududuzAndroidUtils
{
    /// Where the program keeps what must outlive it. Who first writes there creates it.
    public static string FilesDirPath { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Thornvale");

    /// Keeps all in a folder below instead. Only before anything else has asked for the place.
    public static void Enter(string folder) => FilesDirPath = Path.Combine(FilesDirPath, folder);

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
