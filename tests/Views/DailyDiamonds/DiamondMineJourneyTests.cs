/*
 * Buys the diamond mine by way of the builders' panel and checks the price, the first payment and
 * the mine's level.
 */
using Game.DailyDiamonds;
using Game.Shop;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.DailyDiamonds;

public sealed class DiamondMineJourneyTests
{
    [Fact]
    public void The_builders_lead_to_the_mine_and_its_chest_brings_diamonds_day_by_day()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        var diamonds = started.Player.diamonds;

        game.Tap("Builders").Tap("DiamondMine").Tap("400").Settled();
        Assert.Contains("30 days", game.Shown<ShopPurchaseConfirmationDialogView>()!.descriptionText.Text);
        game.Tap("Buy now").Tap("Collect").See("Instant diamonds").Settled().Tap("Collect").Settled().Tap("Collect").See("Day 1/30");
        // The 400 are paid and 100 have come back by Day 1/30: a player with 2000 would now have
        // 1700.
        Assert.Equal((diamonds - 400 + 100, 1), (started.Player.diamonds, started.Get<DailyDiamondsManager>().MineLevel));
        Assert.Empty(game.Host.Errors);
    }
}
