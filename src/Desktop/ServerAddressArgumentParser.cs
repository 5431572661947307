using Infrastructure.Device;
using Infrastructure.Localization;
using Network;

/// Parses "--server ADDRESS", which joins a world that several players share.
static class ServerAddressArgumentParser
{
    const string ServerOption = "--server";

    static readonly string[] otherOptions = ["--remote", OffsetClock.Date, "--preview", "--hand"];

    public static string FolderOf(ServerAddress server) => Path.Combine("worlds", server.Folder);

    /// Finds the server's address in the arguments; null if there is none. False if it is invalid, or if it would send passwords over the network without
    /// encryption. Also false if the player has never played on this server and it doesn't answer, since the address may be mistyped, and if there is an
    /// unknown argument: without the server that it should name, a kingdom would begin that can't move there.
    public static bool TryFind(string[] arguments, out ServerAddress? server)
    {
        server = null;
        string? address = null;
        for (var i = 0; i < arguments.Length; i++)
        {
            var word = arguments[i];
            if (word == ServerOption) address = arguments.ElementAtOrDefault(++i) ?? "";
            else if (word.StartsWith($"{ServerOption}=")) address = word[(ServerOption.Length + 1)..];
            else if (!otherOptions.Any(option => option.EndsWith('=') ? word.StartsWith(option) : word == option))
                return Fail(() => "General.NoServer.UnknownWord".Translate(("word", word)));
        }
        if (address == null) return true;
        server = ServerAddress.Parse(address);
        if (server == null && !address.Contains('#')) return Fail(() => "General.NoServer".Translate(("address", address)));
        if (server != null && Directory.Exists(Path.Combine(VududuzAndroidUtils.FilesDirPath, FolderOf(server)))) return true;
        return (server?.FindRespondent() ?? Respondent.Other) switch
        {
            Respondent.Server => true,
            Respondent.Other => Fail(() => "General.NoServer.DoesNotFit".Translate(("address", address))),
            _ => Fail(() => $"{address}\n{"General.ConnectionFailedMessage".Translate()}"),
        };
    }

    static bool Fail(Func<string> text)
    {
        using var language = Texts.Replace(GameLanguagesExtensions.FromSystemLanguage());
        StartupErrorDialog.Show(text());
        return false;
    }
}
