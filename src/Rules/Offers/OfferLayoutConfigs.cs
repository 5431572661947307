using Infrastructure.Content;

namespace Game.Offers;

/// What can be set about the panels of offers, by the kind of their layout.
[Table("offers/layouts.json")]
public sealed class AllOfferLayoutConfigs
{
    public IReadOnlyList<OfferLayoutConfig> configs { get; init; } = [];

    /// Of two of a kind the later one holds.
    public OfferLayoutConfig? GetByType(string type) => configs.LastOrDefault(config => config.Type == type);
}

public sealed record OfferLayoutConfig(string Type);

/// The reward cells that a placement shows.
public sealed record OfferPlacements(string name, IReadOnlyList<int> cellIndices);

public sealed class OfferPanelTemplateFactoryConfig
{
    /// Of two of a kind the first one holds.
    public IReadOnlyList<OfferPanelPreset> OfferPanelPresets { get; init; } = [];
}

/// The address of the template that builds panels of this kind.
public sealed record OfferPanelPreset(string Type, string Template);
