using Game.GetMore;
using Game.Players;
using Game.Rewards.Items;
using Game.Shop;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shop;

public sealed class ShopJourneyTests
{
    [Fact]
    public void A_player_takes_the_free_brew_and_its_badge_goes() => Play((game, player) =>
    {
        var brews = Brews(player);
        game.Tap("Shop").See("Daily deals").Settled().SavePicture("Shop-Arrival");

        game.Tap("FREE").Tap("Collect").See("Daily deals").Settled();

        Assert.Equal(brews + 1, Brews(player));
        Assert.True(game.Kingdom.Get<NonFiatIAPBroker>().TryGetIAP("shop.free-daily-brew")!.HasReachedPurchaseLimit);
    });

    [Fact]
    public void Ten_of_a_thing_are_typed_and_a_diamond_short_leads_to_the_diamonds() => Play((game, player) =>
    {
        (player.data.diamonds, player.data.diamondsSpent) = (219, 0);
        var gold = player.gold;
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new(ShopSectionLinkType.Gold))));
        game.See("Gold").Settled().Tap("20").See("Buy now").Settled().Tap("Amount").Type("10").Settled().SavePicture("Shop-Ten");

        game.Tap("Buy now").Tap("Collect").See("Gold");

        Assert.Equal((19, gold + 100_000), (player.diamonds, player.gold));
        game.Settled().Tap("20").See("Buy now").Settled().Tap("Buy now").Tap("Get now").Miss("Buy now").See("50,000").Settled().SavePicture("Shop-Short");
    });

    static int Brews(IPlayer player) => player.itemAmount(PurchaseableItemTypes.Collectible, ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY);

    static void Play(Action<PlayedGame, IPlayer> story)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        story(game, started.Player);
        Assert.Empty(game.Host.Errors);
    }
}
