using Infrastructure.Device;
using Infrastructure.Localization;
using Network;

/// Parses "--server ADDRESS", which joins a world that several players share.
static class ServerAddressArgumentParser
{
    const string ServerOption = "--server";

    public static string FolderOf(ServerAddress server) => Path.Combine("worlds", server.Folder);

    /// Finds the server's address in the arguments; null if there is none. False if it is invalid, or if it would send passwords over the network without
    /// encryption. Also false if the player has never played on this server and it doesn't answer, since the address may be mistyped.
    public static bool TryFind(string[] arguments, out ServerAddress? server)
    {
        server = null;
        var index = Array.FindIndex(arguments, word => word == ServerOption || word.StartsWith($"{ServerOption}="));
        if (index < 0) return true;
        var address = arguments[index].Contains('=') ? arguments[index][(ServerOption.Length + 1)..] : arguments.ElementAtOrDefault(index + 1) ?? "";
        server = ServerAddress.Parse(address);
        if (server != null && (Directory.Exists(Path.Combine(VududuzAndroidUtils.FilesDirPath, FolderOf(server))) || server.Answers())) return true;
        using var language = Texts.Replace(GameLanguagesExtensions.FromSystemLanguage());
        StartupErrorDialog.Show(server != null ? $"{address}\n{"General.ConnectionFailedMessage".Translate()}"
            : (address.Contains('#') ? "General.NoServer.Incomplete" : "General.NoServer").Translate(("address", address)));
        return false;
    }
}
