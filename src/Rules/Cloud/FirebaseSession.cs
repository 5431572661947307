using Game.Characters;
using Game.Offers;
using Game.Players;

namespace Game.Cloud;

/// The player's resources, characters, items and purchased offers at the start of a session, in the backend's format.
public sealed record FirebaseSession(
    long time, int gold, int power, int goldSpent, int diamonds, int diamondsSpent, int diamondsPurchased,
    CharacterData[]? characters, PlayerConsumableItem[]? items, OfferData[]? offersPurchased)
{
    public int xpAmount => characters?.Sum(hero => hero.TotalXp) ?? 0;
}
