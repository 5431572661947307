using Game.StaticData;

namespace Game.Offers;

/// What offers are made from when a player lacks something.
public sealed class OfferTemplateObject
{
    public required OfferData offerData { get; init; }
    public int cooldownHours { get; init; }
    public DataAvailability availability { get; init; }

    public string? OfferBundleId => offerData.id;
}
