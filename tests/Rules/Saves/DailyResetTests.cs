/*
 * Tests the change of day: when it is due, what it resets and how often it happens. A household
 * supplies the player and a clock that the tests set by hand. Some tests call ResetNextUpdateTime
 * directly, while the clock test lets the frame loop notice the new day by itself.
 */
using Engine;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Saves;
using Tests.Players;
using Xunit;

namespace Tests.Saves;

public sealed class DailyResetTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no household is shared between them.
    /// </summary>
    readonly Household home = new();

    public void Dispose() => home.Dispose();

    IPlayerDailyDataManager Days => home.Get<IPlayerDailyDataManager>();

    [Fact]
    public void A_day_ends_at_midnight()
    {
        Assert.Equal((new DateTime(2026, 5, 5), false), (Days.NextUpdateTime, Days.shouldTriggerUpdate));      // the first day has begun
        Assert.Equal(5, home.Player.GetInventoryReference(ConsumableItemSystem.ITEM_ID_SEASONAL_BOSS_CURRENCY, PurchaseableItemTypes.SeasonalBossBattleCurrency).itemAmount);
        var (energy, tellings) = (home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE), 0);
        energy.IncreaseDailyEnergyPurchases();
        // Subscribed after the purchase, so the single telling counted below comes from the reset.
        energy.onEnergyChanged += () => tellings++;
        home.Clock.Now = new(2026, 5, 5, 0, 0, 5);
        Assert.True(Days.shouldTriggerUpdate);
        Days.ResetNextUpdateTime();
        // The next change is at midnight, not 24 hours after the reset at five seconds past.
        Assert.Equal(new(2026, 5, 6), Days.NextUpdateTime);
        Assert.Equal((0, 1), (home.Player.data.pveEnergyData.dailyEnergyPurchases, tellings));
    }

    [Theory, InlineData(0), InlineData(1), InlineData(-1), InlineData(3650), InlineData(-3650)]
    public void After_the_clock_was_wrong_by_days_every_day_begins_once(int days)
    {
        var frameLoop = new FrameLoop();
        using var running = new Household(new FakeDisk(), frameLoop: frameLoop);
        var noon = running.Clock.Now;
        var energy = running.Player.data.pveEnergyData;
        // The clock jumps to a wrong day and back again before counting starts. Neither a day
        // begun too early nor a far-off update time may disturb the days that follow.
        Pass(noon.AddDays(days));
        Pass(noon);

        List<DateTime> begun = [];
        // Steps of five hours from noon on 4 May meet each new day several times, and 7 May at
        // exactly midnight. The purchases are set to 1 before each step, so finding 0 afterwards
        // means that a day began just then.
        for (var time = noon; time < noon.AddDays(3); time = time.AddHours(5))
        {
            energy.dailyEnergyPurchases = 1;
            Pass(time);
            if (energy.dailyEnergyPurchases == 0) begun.Add(time.Date);
        }
        Assert.Equal([new(2026, 5, 5), new(2026, 5, 6), new(2026, 5, 7)], begun);

        void Pass(DateTime time)
        {
            running.Clock.Now = time;
            for (var frame = 0; frame < 5; frame++) frameLoop.Step(.3f);
        }
    }

    /// <summary>
    /// The allowance is 30: whoever holds 10 is raised to it, and whoever holds 45 keeps them.
    /// </summary>
    [Theory, InlineData(10, 30), InlineData(45, 45)]
    public void A_day_fills_the_allowance_up_and_takes_nothing(int held, int expected)
    {
        var tokens = home.Player.GetInventoryReference(ConsumableItemSystem.ITEM_ID_MULTI_BATTLE_CURRENCY, PurchaseableItemTypes.MultiBattleCurrency);
        tokens.itemAmount = held;
        Days.ResetNextUpdateTime();
        Assert.Equal(expected, tokens.itemAmount);
    }
}
