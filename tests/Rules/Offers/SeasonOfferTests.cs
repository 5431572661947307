/*
 * Looks up the offer ids of all yearly seasons in the shop catalogue, so a season can't advertise
 * something the store doesn't know.
 */
using Game.Players.Seasons;
using Game.Shop;
using Tests.Players;
using Xunit;

namespace Tests.Offers;

public sealed class SeasonOfferTests
{
    [Fact]
    public void The_store_sells_whatever_a_season_offers()
    {
        using var home = GrownPlayer.AtHome(30);
        var store = home.Get<ShopProductCatalogue>();
        Assert.All(RealContent.Tables.Table<SeasonConfigsContainer>().Yearly.SelectMany(season => season.Season.Offers), offer => Assert.NotNull(store.Find(offer.id)));
    }
}
