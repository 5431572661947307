using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Storage;

/// Makes sure that only one process uses the save folder, since two would overwrite each other's saves.
static class SingleInstanceLock
{
    /// Locks the save folder for this process. Null if the game can't start. A dialog explains problems with the folder, but if the game is already running,
    /// only the console says so.
    public static FolderLock? Take()
    {
        var folder = VududuzAndroidUtils.FilesDirPath;
        try
        {
            var folderLock = FolderLock.TryTake(folder);
            if (folderLock == null) DefaultLogFormatter.Write(Console.Error, "Thornvale is running already.");
            return folderLock;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            using var language = Texts.Replace(GameLanguagesExtensions.FromSystemLanguage());
            var (title, text) = DiskErrorTexts.Describe(e, folder);
            StartupErrorDialog.Show(text, title);
            return null;
        }
    }
}
