using Infrastructure.Localization;
using Network;

/// "--server ADDRESS" joins a world that others play in, too.
static class ServerArgumentParser
{
    const string Word = "--server";

    /// False for an address that is none, or to which nobody should talk in the clear.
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
