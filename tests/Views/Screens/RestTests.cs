/*
 * Checks that the game allocates no memory on its own thread while the player does nothing. Each
 * test passes Rest an action that brings the game into the state to be measured. Rest opens the
 * kingdom, calls the action, and then runs and draws frames until a whole second passes without an
 * allocation, or fails after 30 such seconds.
 */
using Game.MiniEvents;
using Game.Offers.Panels;
using Game.Players.Seasons;
using Game.Settings;
using Game.StaticData;
using Infrastructure.Clocks;
using SkiaSharp;
using Tests.Players;
using Xunit;

namespace Tests.Screens;

public sealed class RestTests
{
    /// Pictures by other threads appear when they are ready, and some things happen once a minute.
    const int Seconds = 30;

    [Fact]
    public void A_dialog_over_the_home_leaves_no_garbage_while_nothing_is_done() => Rest(game => game.Tap("Inbox").Until(() => !game.Stack.IsEmpty, "letters"));

    /// Except for wandering heroes and rotating offers.
    [Fact]
    public void The_home_leaves_no_garbage_while_a_medal_waits_until_another_has_spoken()
    {
        var winter = RealContent.Tables.Table<SeasonConfigsContainer>().Yearly.Select(yearly => yearly.Season).Single(season => season.Id == "winter");
        // A changed copy; the record in the shared tables keeps its dates. The copy becomes the
        // only season of the content used here.
        winter = winter with { StartDate = new DateTime(2026, 5, 1).toTimestamp(), EndDate = new DateTime(2026, 5, 11).toTimestamp() };
        Rest(game =>
        {
            game.Kingdom.Get<PlayerSettings>().Set(PlayerSettings.Walkers, 0);
            game.Kingdom.Get<PromotedOfferSelector>().PauseRotation();
            foreach (var record in game.Player.data.MiniEventSaveDatas.Values) record.didInteract = false;       // on a slow machine, all have already spoken
            var place = game.Host.Scene.Root.GetAll<MiniEventsBubbleContainerView>(includeInactive: false).Single().Object;
            // Switched off and on after the flags are cleared, so that the container starts again
            // with medals that haven't spoken. The medals are collected only after that.
            place.SetActive(false);
            place.SetActive(true);
            var medals = game.Host.Scene.Root.GetAll<MiniEventBubbleView>(includeInactive: false).ToList();
            // One medal speaks while another waits, so a single one would prove nothing.
            Assert.True(medals.Count > 1);
            game.Until(() => medals.Exists(medal => medal.tooltip.Object.ActiveSelf), "a medal that speaks");
        }, RealContent.Tables.With(new SeasonConfigsContainer { seasonConfigs = [winter] }));
    }

    static void Rest(Action<PlayedGame> open, IGameStaticDataContainer? content = null)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30), content: content);
        var game = started.Game;
        Sample.OpenKingdom(game);
        open(game);
        // Runs all the drawing code but produces no pixels.
        using var canvas = new SKNoDrawCanvas((int)game.Host.Stage.Width, (int)game.Host.Stage.Height);
        // The result is dropped: what is created once, at the start, doesn't count.
        Run(seconds: 5);

        var garbage = new List<long>();
        // The first second with 0 ends the loop: 480, 96, 0 passes after three. The list itself
        // may grow here, but outside the measured time.
        do garbage.Add(Run(seconds: 1));
        while (garbage[^1] > 0 && garbage.Count < Seconds);
        Assert.True(garbage[^1] == 0, string.Join(' ', garbage));

        long Run(int seconds)
        {
            // Counts the bytes allocated by this thread, so neither a collection nor the work of
            // other threads changes the difference.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < 60 * seconds; frame++)
            {
                game.Host.Run(seconds: 1 / 60.0);
                game.Host.Stage.Draw(canvas);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
