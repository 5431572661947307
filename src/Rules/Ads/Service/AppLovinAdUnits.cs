namespace Game.Ads.Service;

/// The ad unit that each placement uses: the same for all.
public static class AppLovinAdUnits
{
    const string PLACEHOLDER_PREFIX = "PLACEHOLDER_";

    public static OrderedDictionary<string, string> BuildPlacementMap(IAdsService service)
        => new(AdPlacements.All.Select(name => KeyValuePair.Create(name, service.RewardedAdUnitId)));

    /// Ids for the ads service that are missing in the configuration. Without them no advertisement can be shown.
    public static IReadOnlyList<string> FindUnconfiguredIds(IAdsService service) =>
    [
        .. IsPlaceholder(service.SdkKey) ? ["SDK key"] : Enumerable.Empty<string>(),
        .. BuildPlacementMap(service).Where(entry => IsPlaceholder(entry.Value)).Select(entry => entry.Key),
    ];

    static bool IsPlaceholder(string? value) => string.IsNullOrEmpty(value) || value.StartsWith(PLACEHOLDER_PREFIX);
}
