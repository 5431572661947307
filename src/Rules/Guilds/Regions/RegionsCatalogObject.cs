using Infrastructure.Content;

namespace Game.Guilds.Regions;

/// Where guilds can be at home.
[Table("guilds/regions.json")]
public sealed class RegionsCatalogObject
{
    public IReadOnlyList<RegionGroupData> RegionGroups { get; init; } = [];
}

/// Its countries by their codes.
public sealed record RegionGroupData(string Key, IReadOnlyList<string> Countries);

public static class RegionsLocalizationKeys
{
    public const string GROUP_PREFIX = "Regions.Group.", COUNTRY_PREFIX = "Regions.Country.";

    public static string GroupTerm(string regionGroupKey) => GROUP_PREFIX + regionGroupKey;
    public static string CountryTerm(string countryCodeOrKey) => COUNTRY_PREFIX + countryCodeOrKey;
}
