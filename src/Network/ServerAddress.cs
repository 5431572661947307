using System.Net;

namespace Network;

/// A server's address. Only connections to the same computer may be unencrypted.
public sealed record ServerAddress(Uri Uri)
{
    /// The name of the save folder for this server. Each server has its own, since a kingdom can't move between worlds.
    public string Folder => $"{Uri.IdnHost}-{Uri.Port}".Replace(':', '_');

    /// Parses "host", "host:port" or a whole URL. Null if it is invalid.
    public static ServerAddress? Parse(string text)
    {
        text = text.Trim();
        if (!text.Contains("://"))
            text = (Uri.TryCreate($"http://{text}", UriKind.Absolute, out var bare) && IsOwnMachine(bare) ? "http://" : "https://") + text;
        if (!Uri.TryCreate(text, UriKind.Absolute, out var uri) || uri is not { UserInfo: "", Query: "", Fragment: "" }) return null;
        return uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && IsOwnMachine(uri) ? new(uri) : null;
    }

    /// True for addresses that always mean this computer.
    public static bool IsOwnMachine(Uri uri) => uri.Host == "localhost" || IPAddress.TryParse(uri.IdnHost, out var address) && IPAddress.IsLoopback(address);
}
