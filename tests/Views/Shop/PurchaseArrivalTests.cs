/*
 * Plants a paid but undelivered purchase in a save, closes the game and starts it again on the
 * same computer. The second start must announce the purchase, and the wood is compared with the
 * amount before it.
 */
using Game.Players;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Shell;
using Xunit;

namespace Tests.Shop;

/// Tests for games that were killed between payment and delivery.
public sealed class PurchaseArrivalTests
{
    static readonly DateTime start = new(2026, 5, 4, 12, 0, 0);

    /// <summary>
    /// A purchase from this very moment shows Collect with its 15,000 wood already counted, while
    /// one from 60 seconds earlier is announced with the wood unchanged.
    /// </summary>
    [Theory]
    [InlineData(0, "Collect", 15_000)]
    [InlineData(60, "It’s here!", 0)]
    public void What_was_paid_is_waiting_at_home_and_says_so(int secondsAgo, string seen, int wood)
    {
        using var computer = new Computer();
        computer.Start().Tap("I agree").Tap("New game");
        var player = computer.GoHome();
        var before = Wood(player);
        (player.data.pendingIAPs ??= []).Add(new(computer.Get<IAPBroker>().TryGetIAP("shop.builder")!, start.AddSeconds(-secondsAgo).toRoundedTimestamp()));
        computer.Close();

        var game = computer.Start();
        game.See(seen);

        Assert.Equal(before + wood, Wood(computer.Player!));
        Assert.Empty(game.Host.Errors);
    }

    static int Wood(IPlayer player) => player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID);
}
