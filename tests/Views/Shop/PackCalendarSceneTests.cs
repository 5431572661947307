/*
 * Shows the calendar of a bought pack, both as sample pictures and as a story that is played to
 * its end. Both go through Calendar, which puts a new pack into the player's save and wraps it for
 * the scene. The number of rewards a day decides between the two layouts.
 */
using Game.Offers;
using Game.Offers.Panels;
using Game.Rewards;
using Infrastructure.Clocks;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shop;

public sealed class PackCalendarSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(PurchaseCalendarScene.Name, game => Calendar(game, rewardsADay: 1)) { Name = "PackCalendar-Tiles" },
        new(PurchaseCalendarScene.Name, game => Calendar(game, rewardsADay: 3)) { Name = "PackCalendar-Rows" },
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Each_day_is_taken_once_also_by_who_waits_for_it_and_the_last_one_closes_the_calendar(int rewardsADay)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var (game, diamonds) = (started.Game, started.Player.diamonds);
        Sample.OpenKingdom(game);
        game.Show(Calendar(game, rewardsADay, days: 2));

        // Each day takes two taps on Collect. The calendar then stays open, and the next day must
        // become collectable in it without a new visit.
        game.See("Collect").Settled().Tap("Collect").Settled().Tap("Collect").See("Close").Settled();
        game.Pass(TimeSpan.FromDays(1));
        game.See("Collect").Settled().Tap("Collect").Settled().Tap("Collect").Settled();

        // Two days of 10 diamonds make 20 in both cases, and the emptied pack must have left the
        // save.
        Assert.Equal((diamonds + 20, 0), (started.Player.diamonds, started.Player.data.rewardPacks.Count(pack => pack.id == "sample")));
        Assert.Null(game.Shown<PurchaseCalendarScreenView>());
    }

    static CalendarClickedEventArgs Calendar(PlayedGame game, int rewardsADay, int days = 9)
    {
        // Diamonds come first, so Take keeps them for a count of 1 as well as 3.
        PlayerReward[] rewards = [new(RewardType.diamond, 10), new(RewardType.gold, 5000), new(RewardType.energy, 30, itemId: 800)];
        var pack = new PlayerRewardsPackData { id = "sample", tiers = [.. Enumerable.Range(1, days).Select(day => new PlayerRewardsTier([.. rewards.Take(rewardsADay)], day))] };
        // The pack must be added before the return, which picks the last one in the save.
        game.Player.AddRewardsPack(pack.CreatePack(GameClock.Current));
        return new("Starter pack", game.Player.data.rewardPacks[^1], didPurchase: true);
    }
}
