using Infrastructure.Content;

namespace Game.Offers;

/// The offers that come with the game: offers.json. A player gets copies of them.
[Table("offers/offers.json")]
public sealed class OfferDataListObject
{
    public IReadOnlyList<OfferData> Offers { get; init; } = [];
    public OfferDataTemplates Templates { get; init; } = new();
}
