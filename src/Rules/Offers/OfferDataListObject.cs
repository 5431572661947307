using Infrastructure.Content;

namespace Game.Offers;

/// The offers that are part of the game's content. Players get copies of them.
[Table("offers/offers.json")]
public sealed class OfferDataListObject
{
    public IReadOnlyList<OfferData> Offers { get; init; } = [];
    public OfferDataTemplates Templates { get; init; } = new();
}
