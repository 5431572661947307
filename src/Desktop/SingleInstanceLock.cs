using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Storage;

/// The folder of the saves belongs to one program at a time: two would overwrite each other's.
static class SingleInstanceLock
{
    /// Null where the game cannot start, and the player has been told why.
    public static FolderLock? Take()
    {
        var folder = VududuzAndroidUtils.FilesDirPath;
        try
        {
            var mine = FolderLock.TryTake(folder);
            if (mine == null) DefaultLogFormatter.Write(Console.Error, "Thornvale is running already.");
            return mine;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            using var language = Texts.Replace(GameLanguagesExtensions.FromSystemLanguage());
            var (title, text) = DiskErrorTexts.Describe(e, folder);
            StartupErrorDialog.Tell(text, title);
            return null;
        }
    }
}
