using Game.Characters;
using Game.Offers;
using Game.Players;

namespace Game.Cloud;

/// How a player stood at the start of a visit, as an export of the backend tells it.
public sealed record FirebaseSession(
    long time, int gold, int power, int goldSpent, int diamonds, int diamondsSpent, int diamondsPurchased,
    CharacterData[]? characters, PlayerConsumableItem[]? items, OfferData[]? offersPurchased)
{
    public int xpAmount => characters?.Sum(hero => hero.TotalXp) ?? 0;
}
