using Game.Offers;
using Infrastructure.Clocks;
using Tests.Players;

namespace Tests.Offers;

/// All offers that have come to the player by now, also with the castle. They were just seen, so that none comes by itself for a while.
sealed class GrownOffers : IGrownShare
{
    public int Order => 100;

    public void Grow(Household home, Pace pace)
    {
        foreach (var occasion in (IShopRefreshContext?[])[null, new IShopRefreshContext.EmpireCastleStructureLevelUp(pace.Castle)]) home.Get<LocalOffers>().Refresh(occasion);
        foreach (var offer in home.Player.data.allOffers) offer.lastPopupTimestamp = home.Clock.Now.toTimestamp();
    }
}
