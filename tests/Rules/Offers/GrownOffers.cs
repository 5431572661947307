using Game.Offers;
using Infrastructure.Clocks;
using Tests.Players;

namespace Tests.Offers;

/// All offers that have started for the player by now, also those for the castle. They have just been seen, so none opens automatically for a while.
sealed class GrownOffers : IGrownShare
{
    public int Order => 100;

    public void Grow(Household home, Pace pace)
    {
        foreach (var occasion in (IShopRefreshContext?[])[null, new IShopRefreshContext.EmpireCastleStructureLevelUp(pace.Castle)]) home.Get<LocalOffers>().Refresh(occasion);
        foreach (var offer in home.Player.data.allOffers) offer.lastPopupTimestamp = home.Clock.Now.toTimestamp();
    }
}
