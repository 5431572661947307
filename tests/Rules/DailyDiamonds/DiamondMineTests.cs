/*
 * Tests the diamond mine against the real content tables, with a clock that is set by hand. Open
 * buys the first mine level and Wait moves the clock; the mine is then asked what it holds,
 * emptied or upgraded. The mine is looked up in the household of the test, so the player's balance
 * and the mine share one save.
 */
using Engine;
using Game.DailyDiamonds;
using Game.Empire;
using Game.Shop;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.DailyDiamonds.DiamondMineState;

namespace Tests.DailyDiamonds;

public sealed class DiamondMineTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    DailyDiamondsManager Mine => home.Get<DailyDiamondsManager>();

    public void Dispose() => home.Dispose();

    /// The mine holds eight diamonds and produces one an hour: how many there are after a time, and in how many minutes the next one follows after collecting
    /// them.
    [Theory]
    [InlineData(.5, 0, Empty, 30)]
    [InlineData(2.5, 2, Collecting, 30)]
    [InlineData(8, 8, Full, 60)]
    [InlineData(11.2, 8, Full, 60)]
    [InlineData(-5, 0, Empty, 360)]
    public void A_mine_digs_until_it_is_full(double hours, int diamonds, DiamondMineState state, int minutesToNext)
    {
        Open();
        var before = home.Player.diamonds;
        Wait(hours * 60);

        Assert.Equal((diamonds, state), (Mine.GetMineDiamondsToCollect(), Mine.GetMineState()));
        Assert.Equal(diamonds, Mine.CollectDiamondMine()?.amount ?? 0);
        Assert.Null(Mine.CollectDiamondMine());
        Assert.Equal(diamonds, home.Player.diamonds - before);
        // Two waits pin the exact minute. Time beyond whole diamonds is kept: of 2.5 hours, two
        // are collected and 30 minutes count towards the next. A full mine keeps nothing over, so
        // it needs 60 again. A clock set back five hours must first make up 300 minutes, hence
        // 360.
        Wait(minutesToNext - 1);
        Assert.Equal(0, Mine.GetMineDiamondsToCollect());
        Wait(1);
        Assert.Equal(1, Mine.GetMineDiamondsToCollect());
    }

    [Fact]
    public void Whoever_digs_deeper_pays_and_keeps_what_was_dug()
    {
        home.Player.data.diamonds = 99;
        Assert.False(Mine.TryUpgradeMine());
        Open();
        Wait(150);
        // The 900 pay for exactly two upgrades, so the third is refused at a balance of 0, while
        // the two diamonds dug in 150 minutes stay in the mine.
        home.Player.data.diamonds = home.Player.data.diamondsSpent + 900;
        Assert.True(Mine.TryUpgradeMine());
        Assert.True(Mine.TryUpgradeMine());
        Assert.False(Mine.TryUpgradeMine());
        Assert.Equal((3, 2, 0), (Mine.MineLevel, Mine.GetMineDiamondsToCollect(), home.Player.diamonds));
    }

    [Fact]
    public void Whoever_has_emptied_it_while_the_clock_stood_ahead_waits_no_longer_than_others()
    {
        using var kingdom = home.Create<KingdomSimulation>();
        kingdom.Initialize();
        Open();
        foreach (var days in (int[])[365, -365])
        {
            Wait(days * 24 * 60);
            Mine.CollectDiamondMine();
            // The frames let the running simulation see each jump. Afterwards one hour must be
            // enough, although the mine was last emptied a year ahead.
            for (var frame = 0; frame < 5; frame++) home.Get<FrameLoop>().Step(.3f);
        }
        Wait(60);
        Assert.Equal(1, Mine.GetMineDiamondsToCollect());
    }

    [Fact]
    public void The_first_pack_opens_the_mine()
    {
        home.Player.data.diamonds = 800;
        Assert.True(Mine.IsFreeMineUpgradeAvailable);
        Assert.Null(home.Get<PurchaseService>().TryPurchase(home.Get<IAPBroker>().TryGetIAP("client.diamonds.daily.10")!));
        Assert.Equal((1, false, true), (Mine.MineLevel, Mine.IsFreeMineUpgradeAvailable, Mine.ArePackDiamondsReadyToCollect));
    }

    void Open()
    {
        // The field is a running total from which diamondsSpent is taken off, so adding 100 to
        // what was spent leaves a balance of exactly 100.
        home.Player.data.diamonds = home.Player.data.diamondsSpent + 100;
        Assert.True(Mine.TryUpgradeMine());
    }

    void Wait(double minutes) => home.Clock.Now = home.Clock.Now.AddMinutes(minutes);
}
