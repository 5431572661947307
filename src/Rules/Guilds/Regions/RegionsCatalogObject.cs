using Infrastructure.Content;

namespace Game.Guilds.Regions;

/// The regions that a guild can choose as its home.
[Table("guilds/regions.json")]
public sealed class RegionsCatalogObject
{
    public IReadOnlyList<RegionGroupData> RegionGroups { get; init; } = [];
}

/// A region, with the codes of its countries.
public sealed record RegionGroupData(string Key, IReadOnlyList<string> Countries);

public static class RegionsLocalizationKeys
{
    public const string GROUP_PREFIX = "Regions.Group.", COUNTRY_PREFIX = "Regions.Country.";

    public static string GroupTerm(string regionGroupKey) => GROUP_PREFIX + regionGroupKey;
    public static string CountryTerm(string countryCodeOrKey) => COUNTRY_PREFIX + countryCodeOrKey;
}
