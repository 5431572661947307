using Infrastructure.Logging;

namespace Infrastructure.Device;

/// The folder for the program's data, and the free disk space.
public static class VududuzAndroidUtils
{
    /// The folder for the program's data. Created on first use.
    public static string FilesDirPath { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Thornvale");

    /// Uses this subfolder for the program's data from now on. Must be called before anything reads the path.
    public static void Enter(string folder) => FilesDirPath = Path.Combine(FilesDirPath, folder);

    /// Free disk space in bytes. -1 if it is unknown.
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
