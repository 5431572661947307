using Infrastructure.Content;

namespace Game.Widgets.Links;

/// An address that texts may lead to; as a prefix, with all that lies below it.
[Rows("shell/links", IsReadAlone = true)]
public sealed record WhitelistedUrl(string Url, bool MatchAsPrefix = false)
{
    static readonly IReadOnlyDictionary<string, WhitelistedUrl> all = ContentFile.Rows<WhitelistedUrl>();

    public static string Of(string name) => all[name].Url;
    public static bool Allows(string address) => all.Values.Any(entry => entry.Matches(address));

    bool Matches(string address)
        => Url != "" && (MatchAsPrefix ? address.StartsWith(Url, StringComparison.Ordinal) : address == Url);
}
