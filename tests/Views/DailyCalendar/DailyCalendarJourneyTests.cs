/*
 * Plays two mornings and a later visit on one grown player's save, and checks that the daily gift
 * is booked whether the player taps the day or presses Escape first. ComeHomeTomorrow opens the
 * kingdom, lets a day pass and fires the popup request, so the days run on from 7: gifts 8 and 9,
 * then Day 10 found through the menu.
 */
using Engine.Input;
using Game.DailyCalendar;
using Game.News;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.DailyCalendar;

public sealed class DailyCalendarJourneyTests
{
    [Fact]
    public void The_day_begins_with_a_gift_which_also_comes_to_those_who_close_it()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        var calendars = started.Get<DailyCalendarUtils>();

        ComeHomeTomorrow();
        var waiting = game.Kingdom.Get<DailyCalendarUIController>().WaitUntilCollected(default);
        game.See("Bombus is coming!").Settled().SavePicture("DailyCalendar-Today");
        game.Tap("Day 8").See("Collect").Settled().Tap("Collect").Settled();
        // Taking the gift doesn't end the wait; that happens once Escape has closed the calendar.
        Assert.False(waiting.IsCompleted);
        game.See("Bombus is coming!").Press(Key.Escape);
        game.Until(() => waiting.IsCompletedSuccessfully, "home");
        Assert.Equal(8, calendars.GetLastCalendarDayCollected());

        ComeHomeTomorrow();
        // Escape comes before the gift is taken, and the reward is still handed out.
        game.See("Day 9").Settled().Press(Key.Escape).See("Collect").Settled().Tap("Collect").Miss("Day 9");
        Assert.Equal(9, calendars.GetLastCalendarDayCollected());

        Sample.OpenKingdom(game);
        game.Tap("Portrait").Tap("More").Tap("Daily gifts").See("Day 10");
        Assert.Empty(game.Host.Errors);

        void ComeHomeTomorrow()
        {
            Sample.OpenKingdom(game);
            game.Pass(TimeSpan.FromDays(1));
            started.Get<IProjectContextSignalBus>().TryFireEmpty<ShowPopupRequestSignal>();
        }
    }
}
