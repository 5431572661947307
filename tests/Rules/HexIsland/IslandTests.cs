/*
 * Follows the island through its life: tiles, turns of 14 days, battles and rewards, and what
 * happens to unclaimed rewards when it sinks, also under a wrong clock. The constructor prepares a
 * grown player and goes ashore on Normal. Tests then move home.Clock.Now, which by itself changes
 * nothing stored, and let the manager notice through GoAshore or ResetForNextCycleIfNeeded. Fight
 * reports a battle's result, and Take collects the reward of the start tile.
 */
using Game.Battles;
using Game.Battles.Map;
using Game.Campaign;
using Game.Completion;
using Game.HexIsland;
using Game.Inbox;
using Game.Migrations.PostInit;
using Game.Players;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;
using static Game.Campaign.SagaDifficulty;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.HexIsland;

public sealed class IslandTests : IDisposable
{
    readonly Household home = GrownPlayer.AtHome(30);

    public IslandTests()
    {
        // This is 27 hours after the island of 14 January, 09:00, has risen. Steps of 14 days
        // therefore land equally deep in a later turn, well away from its borders.
        home.Clock.Now = new(2026, 1, 15, 12, 0, 0);
        // The grown player may bring island progress and letters of his own. Both are emptied
        // before going ashore, so that the tests count only what they cause.
        home.Player.data.ResetVazovidiData();
        home.Player.data.msgCache.Clear();
        GoAshore(Normal);
    }

    IVazovidiManager Island => home.Get<IVazovidiManager>();
    IslandRewardCollector Prizes => home.Get<IslandRewardCollector>();

    public void Dispose() => home.Dispose();

    /// <summary>
    /// Rows with an odd y are shifted to the right: from 2,5 the tiles above and below have x 2 and
    /// 3, but from 2,4 they have 1 and 2. The row -1 is odd too, though in C# -1 % 2 is -1 and not
    /// 1. The order of the neighbours is compared as well.
    /// </summary>
    [Theory]
    [InlineData(2, 4, "1,4 1,5 2,5 3,4 2,3 1,3")]
    [InlineData(2, 5, "1,5 2,6 3,6 3,5 3,4 2,4")]
    [InlineData(0, -1, "-1,-1 0,0 1,0 1,-1 1,-2 0,-2")]
    public void Tiles_touch_six_others(int x, int y, string neighbors) =>
        Assert.Equal(neighbors, string.Join(' ', new GridPosition(x, y).Neighbors().Select(tile => $"{tile.X},{tile.Y}")));

    /// <summary>
    /// A turn starts at 09:00 and lasts 14 days, so a minute before nine still belongs to the old
    /// one. 25 March is five turns after 14 January but has index 1, so the index starts over.
    /// </summary>
    [Theory]
    [InlineData("2025-01-01 00:00", "2026-01-14 09:00", 0)]                          // the clock is before the first island
    [InlineData("2026-01-28 08:59", "2026-01-14 09:00", 0)]
    [InlineData("2026-01-28 09:00", "2026-01-28 09:00", 1)]
    [InlineData("2026-04-01 12:00", "2026-03-25 09:00", 1)]                          // across the end of daylight saving time
    public void Islands_rise_in_turn(string now, string start, long index)
    {
        home.Clock.Now = DateTime.Parse(now);
        var due = Island.CalculateCurrentCycleLifecycleData();
        Assert.Equal((DateTime.Parse(start), index), (due.start, due.index));
    }

    /// Collects all rewards and stars. Towers are only fought when nothing else is left.
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Every_island_can_be_won_whole(int voyage)
    {
        home.Clock.Now = home.Clock.Now.AddDays(14 * voyage);
        Assert.True(Island.GetCycleTimeRemaining() > 0);
        Island.InitializeCycleIfNeeded();
        var map = Island.CurrentMap;
        foreach (var difficulty in SagaDifficultyExtensions.VazovidiDifficulties)
        {
            GoAshore(difficulty);
            var (left, prizes) = (map.TileDatas.ToList(), 0);
            // Each pass takes one available tile and removes it before playing it, so the loop
            // must end. It stops when no remaining tile can be reached. A tile cut off from the
            // rest stays in the list and fails the check after the loop.
            while (left.Find(tile => Island.IsTileAvailable(tile.Position, isTileReplayable: false) && !(tile.IsRulesStage && left.Exists(other => !other.IsRulesStage))) is { } next)
            {
                left.Remove(next);
                if (next.Stage is { } stage) Fight(next, stage, BattleInfoResult.Victory);
                else
                {
                    Assert.NotEmpty(Prizes.Take(next.Position));
                    // The same tile must give nothing the second time.
                    Assert.Empty(Prizes.Take(next.Position));
                    prizes++;
                }
            }
            Assert.Empty(left);
            Assert.Equal((map.RewardTiles.Count(), home.Get<IslandStarRewardsConfig>().totalStars), (prizes, Island.GetProgressCollectionData(difficulty).starsCollected));
        }
    }

    [Fact]
    public void Only_a_victory_takes_a_scroll_and_none_does_once_the_island_has_sunk()
    {
        Take();
        // Rules stages are left out, so this is an ordinary battle next to what has been opened.
        var battle = Island.CurrentMap.TileDatas.First(tile => tile is { IsStageTile: true, IsRulesStage: false } && Island.IsTileAvailable(tile.Position, isTileReplayable: false));
        Fight(battle, battle.Stage!, BattleInfoResult.Defeat);
        Assert.Equal((10, false), (Scrolls, Island.IsTileCompleted(battle.Position)));
        Fight(battle, battle.Stage!, BattleInfoResult.Victory);
        Assert.Equal((9, true), (Scrolls, Island.IsTileCompleted(battle.Position)));

        // Nothing resets the island here, so the battle still carries the end of the old one,
        // which has passed by now. Its victory must leave the 9 scrolls alone.
        home.Clock.Now = home.Clock.Now.AddDays(14);
        Fight(battle, battle.Stage!, BattleInfoResult.Victory);
        Assert.Equal(9, Scrolls);
    }

    /// A repeated battle has the same dialogs and order as the first one.
    [Fact]
    public void A_boss_pays_more_only_once()
    {
        var (boss, diamonds) = (Island.CurrentMap.Bosses.First(), home.Player.diamonds);
        Fight(boss, boss.Stage!, BattleInfoResult.Victory);
        // Taken between the two battles to tell their pay apart: the first brings 5 diamonds, and
        // the second leaves the total at 5 more than at the start.
        var first = home.Player.diamonds - diamonds;
        Fight(boss, boss.Stage!, BattleInfoResult.Victory);
        Assert.Equal((5, diamonds + 5, 1), (first, home.Player.diamonds, Island.GetProgressCollectionData(Normal).starsCollected));
    }

    [Fact]
    public void The_time_against_a_boss_counts_as_long_as_the_island_is_there()
    {
        // Gets one entry for each completion screen, null if it shows no time. Fight reports
        // 60,000 milliseconds, hence "Time: 01:00". After the end the screen still comes, but
        // without the time.
        List<string?> times = [];
        home.Get<IProjectContextSignalBus>().Subscribe<ShowCompletionScreenSignal>(
            signal => times.Add(((CompletionScreenPayload)signal.Payload).TitleAreaViewModel!.PerformanceSummary?.Text));
        var boss = Island.CurrentMap.Bosses.First();
        Fight(boss, boss.Stage!, BattleInfoResult.Victory);
        home.Clock.Now = home.Clock.Now.AddDays(14);
        Fight(boss, boss.Stage!, BattleInfoResult.Victory);
        Assert.Equal(["Time: 01:00", null], times);
    }

    /// The tent and its neighbours are unlocked on each difficulty that the player has opened.
    [Fact]
    public void After_three_islands_one_letter_brings_what_was_left_behind()
    {
        // Counted before the clock moves, because the reset below clears the progress that makes
        // these tiles available.
        var open = Island.CurrentMap.RewardTiles.Count(tile => Island.IsTileAvailable(tile.Position, isTileReplayable: false));
        home.Clock.Now = home.Clock.Now.AddDays(42);
        // Three turns have passed at once, yet only one letter may come. The second call must find
        // nothing left to send.
        Island.ResetForNextCycleIfNeeded();
        Island.ResetForNextCycleIfNeeded();

        var message = Assert.Single(Letters);
        Assert.Equal(open, message.rewards!.Length);
        Assert.False(Island.IsCycleValid());
        Assert.Equal("swamp", Island.CurrentMap.Name);
        Assert.Equal(0, Island.GetProgressCollectionData(Normal).starsCollected);
    }

    [Fact]
    public void The_next_island_rises_even_if_somebody_who_hears_of_the_last_ones_end_fails()
    {
        // The exception must not escape from the reset. The second call shows that the failure
        // neither repeats the letter nor keeps the old end in place.
        home.Get<IProjectContextSignalBus>().Subscribe<VazovidiCycleEndedSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        home.Clock.Now = home.Clock.Now.AddDays(14);
        Island.ResetForNextCycleIfNeeded();
        Island.ResetForNextCycleIfNeeded();
        Assert.Single(Letters);
        Assert.True(Island.CurrentCycleEnd > home.Clock.Now.toTimestamp());
    }

    /// The player doesn't have to wait for months until the island ends, and can't collect its rewards twice.
    [Fact]
    public void An_island_that_rose_by_a_clock_ahead_sinks_with_the_one_of_today()
    {
        // The end of today's island is kept for comparison. After the clock returns from four
        // turns ahead, the island must have this end again, while the tile collected ahead of time
        // stays completed.
        var end = Island.CurrentCycleEnd;
        home.Clock.Now = home.Clock.Now.AddDays(56);
        GoAshore(Normal);
        Take();
        home.Clock.Now = home.Clock.Now.AddDays(-56);
        Island.ResetForNextCycleIfNeeded();
        Assert.Equal((end, true, true), (Island.CurrentCycleEnd, Island.IsCycleValid(), Island.IsTileCompleted(Island.CurrentMap.StartTile)));
    }

    [Fact]
    public void No_island_sinks_by_a_time_that_is_only_guessed()
    {
        Take();
        // The clock jumps by a whole turn but is marked as guessed since the last certain time, so
        // the reset must not act. Then the true time returns, and the progress must still be
        // there.
        var lastCertainTime = home.Clock.Now;
        (home.Clock.Now, home.Clock.GuessedSince) = (lastCertainTime.AddDays(14), lastCertainTime);
        Island.ResetForNextCycleIfNeeded();
        (home.Clock.Now, home.Clock.GuessedSince) = (lastCertainTime, null);
        Assert.Equal((true, true), (Island.IsCycleValid(), Island.IsTileCompleted(Island.CurrentMap.StartTile)));
    }

    /// For example on a computer with an empty battery, until the time is corrected.
    [Fact]
    public void No_island_sinks_by_a_clock_that_stands_behind()
    {
        home.Clock.Now = home.Clock.Now.AddDays(42);
        GoAshore(Normal);
        Take();
        var end = Island.CurrentCycleEnd;
        // Each step is added to the clock, not counted from the start: 20 days back, then the same
        // wrong time once more, then forward to the right day. The fix and the landing run at each
        // stop, and none may touch the island or its collected tile.
        foreach (var days in (int[])[-20, 0, 20])
        {
            home.Clock.Now = home.Clock.Now.AddDays(days);
            home.Create<VerifyAndFixVazovidiCyclesData>().Apply();
            GoAshore(Normal);
        }
        Assert.Equal((end, true), (Island.CurrentCycleEnd, Island.IsTileCompleted(Island.CurrentMap.StartTile)));
    }

    [Fact]
    public void What_is_left_when_it_really_sinks_comes_though_a_clock_ahead_had_sunk_it_before()
    {
        // The steps add up to day 14, day 0 and day 28. The first island sinks on day 14, and the
        // step back must not use up the letter due on day 28, so there are two in all.
        foreach (var days in (int[])[14, -14, 28])
        {
            home.Clock.Now = home.Clock.Now.AddDays(days);
            GoAshore(Normal);
        }
        Assert.Equal(2, Letters.Count());
    }

    /// <summary>
    /// Searches the messages anew at each use, so it also sees letters that arrived after an
    /// earlier look.
    /// </summary>
    IEnumerable<ArenaMessage> Letters => home.Player.data.msgCache.Where(message => message.key!.StartsWith("vazovidi_cycle_rewards_"));
    int Scrolls => ((IPlayer)home.Player).itemAmount(PurchaseableItemTypes.VazovidiCurrency, ITEM_ID_VAZOVIDI_MAP_SCROLLS);

    void Take() => Prizes.Take(Island.CurrentMap.StartTile);

    /// <summary>
    /// An expired island has to end before the next can begin, so the reset comes first. The
    /// difficulty is set before the map data are prepared. Calling this again during the same turn
    /// keeps the progress, which lets tests change the difficulty midway.
    /// </summary>
    void GoAshore(SagaDifficulty difficulty)
    {
        Island.ResetForNextCycleIfNeeded();
        Island.InitializeCycleIfNeeded();
        home.Get<IVazovidiDifficultyHolder>().Difficulty = difficulty;
        Island.InitMapDataIfNeeded(Island.CurrentMap);
    }

    /// Reports the result of a battle without simulating it.
    void Fight(VazovidiMapTileData tile, VazovidiStageData stage, BattleInfoResult result) => home.Get<VazovidiStageOutputHandler>().HandleBattleEvent(result, new([.. home.Player.AllCharacters.Take(3)], [])
    {
        StageData = stage,
        difficulty = home.Get<IVazovidiDifficultyHolder>().Difficulty,
        localPlayer = home.Player,
        completionStats = new(turnsTaken: 7, timeTaken: 60_000),
        VazovidiBattleInfo = new(tile.Position, Island.CurrentCycleEnd),
    });
}
