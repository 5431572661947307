namespace Server;

/// The settings in the server's arguments, such as "--Urls=https://…", "--Urls https://…" or "Urls=https://…".
public static class ServerSettings
{
    static readonly string[] known =
        ["Urls", "Kestrel", "Limits", "Logging", "ClockIsRight", "http_ports", "https_ports", "https_port", "AllowedHosts", "environment", "hostBuilder"];

    /// Returns the first argument that sets nothing: it is misspelt, or its value is missing. Null if there is none.
    public static string? FindUnknown(string[] arguments)
    {
        for (var i = 0; i < arguments.Length; i++)
        {
            var (setting, hasValue) = (arguments[i], arguments[i].Contains('='));
            var name = setting.Split('=')[0];
            if (name.StartsWith("--")) name = name[2..];
            else if (name.StartsWith('/')) name = name[1..];
            else if (!hasValue) return setting;
            if (!known.Contains(name.Split(':')[0], StringComparer.OrdinalIgnoreCase) || !hasValue && ++i == arguments.Length) return setting;
        }
        return null;
    }
}
