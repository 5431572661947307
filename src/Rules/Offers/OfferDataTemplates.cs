using Game.StaticData;

namespace Game.Offers;

public sealed class OfferDataTemplates
{
    /// The templates for offers that are created after certain events, for example when the player gets a new hero or runs out of a resource.
    public IReadOnlyList<OfferTemplateObject> Templates
    {
        get;
        init => field = [.. value.Where(template => template.availability == DataAvailability.Available)];
    } = [];

    public IReadOnlySet<string> BundleIds => field ??= Templates.Select(template => template.OfferBundleId).OfType<string>().ToHashSet();
}
