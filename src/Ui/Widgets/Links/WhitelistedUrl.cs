using Infrastructure.Content;

namespace Game.Widgets.Links;

/// A web address that texts can link to. With matchAsPrefix, also all addresses that start with it.
[Rows("shell/links", IsReadAlone = true)]
public sealed record WhitelistedUrl(string url, bool matchAsPrefix = false)
{
    static readonly IReadOnlyDictionary<string, WhitelistedUrl> all = ContentFileReader.Rows<WhitelistedUrl>();

    public static string Of(string name) => all[name].url;
    public static bool Allows(string address) => all.Values.Any(entry => entry.Matches(address));

    bool Matches(string address)
        => url != "" && (matchAsPrefix ? address.StartsWith(url, StringComparison.Ordinal) : address == url);
}
