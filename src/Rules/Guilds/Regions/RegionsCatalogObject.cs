using Infrastructure.Content;

namespace Game.Guilds.Regions;

/// The regions that a guild can select as its location.
[Table("guilds/regions.json")]
public sealed class RegionsCatalogObject
{
    public IReadOnlyList<RegionGroupData> RegionGroups { get; init; } = [];
}

/// A region of the world with its country codes, for selecting a guild's country.
public sealed record RegionGroupData(string Key, IReadOnlyList<string> Countries);

public static class RegionsLocalizationKeys
{
    public const string GROUP_PREFIX = "Regions.Group.", COUNTRY_PREFIX = "Regions.Country.";

    public static string GroupTerm(string regionGroupKey) => GROUP_PREFIX + regionGroupKey;
    public static string CountryTerm(string countryCodeOrKey) => COUNTRY_PREFIX + countryCodeOrKey;
}
