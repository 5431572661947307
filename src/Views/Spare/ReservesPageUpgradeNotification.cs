using Game.Characters;
using Game.Players;

namespace Game.Spare;

/// A badge with the total number of heroes on one page of the reserves, which are the heroes outside of the party. Pages start at 0.
public sealed class ReservesPageUpgradeNotification : BaseUpgradeNotification
{
    int reservesPage, reservesHeroesPerPage;

    public void InitWithReservesPage(IPlayer? player, int page, int heroesPerPage)
    {
        (reservesPage, reservesHeroesPerPage) = (page, heroesPerPage);
        Init(player);
    }

    public override void UpdateNotification()
    {
        var first = reservesPage * reservesHeroesPerPage;
        ShowNumber(LocalPlayer?.AllCharacters.Count(hero => hero.ReservesPosition >= first && hero.ReservesPosition < first + reservesHeroesPerPage) ?? 0);
    }
}
