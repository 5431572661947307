using Infrastructure.Localization;
using Network;

/// Parses "--server ADDRESS", which joins a world that several players share.
static class ServerArgumentParser
{
    const string Word = "--server";

    /// Finds the address in the arguments; null if there is none. False if it is invalid, or if it would send passwords over the network without encryption.
    public static bool TryFind(string[] arguments, out ServerAddress? server)
    {
        server = null;
        var place = Array.FindIndex(arguments, word => word == Word || word.StartsWith($"{Word}="));
        if (place < 0) return true;
        var address = arguments[place].Contains('=') ? arguments[place][(Word.Length + 1)..] : arguments.ElementAtOrDefault(place + 1) ?? "";
        server = ServerAddress.Parse(address);
        if (server != null) return true;
        using var language = Texts.Replace(GameLanguagesExtensions.FromSystemLanguage());
        StartupErrorDialog.Tell("General.NoServer".Translate(("address", address)));
        return false;
    }
}
