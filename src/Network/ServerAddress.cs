using System.Net;

namespace Network;

/// Where a server is. Without encryption the game only talks with its own machine.
public sealed record ServerAddress(Uri Uri)
{
    /// Its folder for saves: a kingdom doesn't move between worlds.
    public string Folder => $"{Uri.IdnHost}-{Uri.Port}".Replace(':', '_');

    /// "host", "host:port" or a whole address; null for what is none.
    public static ServerAddress? Parse(string text)
    {
        text = text.Trim();
        if (!text.Contains("://"))
            text = (Uri.TryCreate($"http://{text}", UriKind.Absolute, out var bare) && IsOwnMachine(bare) ? "http://" : "https://") + text;
        if (!Uri.TryCreate(text, UriKind.Absolute, out var uri) || uri is not { UserInfo: "", Query: "", Fragment: "" }) return null;
        return uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && IsOwnMachine(uri) ? new(uri) : null;
    }

    /// Only by the names that no other machine can have.
    public static bool IsOwnMachine(Uri uri) => uri.Host == "localhost" || IPAddress.TryParse(uri.IdnHost, out var address) && IPAddress.IsLoopback(address);
}
