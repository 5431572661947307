using Infrastructure.Device;
using Infrastructure.Localization;
using Network;

/// Parses "--server ADDRESS", which joins a world that several players share.
static class ServerAddressArgumentParser
{
    const string Word = "--server";

    public static string FolderOf(ServerAddress server) => Path.Combine("worlds", server.Folder);

    /// Finds the address in the arguments; null if there is none. False if it is invalid, or if it would send passwords over the network without encryption.
    /// Also false if a new world doesn't answer: after a slip in the address, the player would begin a kingdom that he never finds again.
    public static bool TryFind(string[] arguments, out ServerAddress? server)
    {
        server = null;
        var place = Array.FindIndex(arguments, word => word == Word || word.StartsWith($"{Word}="));
        if (place < 0) return true;
        var address = arguments[place].Contains('=') ? arguments[place][(Word.Length + 1)..] : arguments.ElementAtOrDefault(place + 1) ?? "";
        server = ServerAddress.Parse(address);
        if (server != null && (Directory.Exists(Path.Combine(VududuzAndroidUtils.FilesDirPath, FolderOf(server))) || server.Answers())) return true;
        using var language = Texts.Replace(GameLanguagesExtensions.FromSystemLanguage());
        StartupErrorDialog.Tell(server == null
            ? "General.NoServer".Translate(("address", address)) : $"{address}\n{"General.ConnectionFailedMessage".Translate()}");
        return false;
    }
}
