using Game.StaticData;

namespace Game.Offers;

public sealed class OfferDataTemplates
{
    /// The templates from which offers are created after certain events.
    public IReadOnlyList<OfferTemplateObject> Templates
    {
        get;
        init => field = [.. value.Where(template => template.availability == DataAvailability.Available)];
    } = [];

    public IReadOnlySet<string> BundleIds => field ??= Templates.Select(template => template.OfferBundleId).OfType<string>().ToHashSet();
}
