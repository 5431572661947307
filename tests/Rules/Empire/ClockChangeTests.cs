/*
 * Checks that building, hiring, free dungeons and mini events are measured in time that has really
 * passed, although the local clock repeats an hour. The constructor moves the whole process to a
 * zone with such a night, and Dispose restores the previous one, so other tests running meanwhile
 * would see the foreign zone too.
 */
using Game.Campaign;
using Game.Dungeons;
using Game.Empire.Builders;
using Game.MiniEvents;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;

namespace Tests.Empire;

/// The night in which daylight saving time ends, so that an hour is repeated.
[Collection(nameof(Alone))]
public sealed class ClockChangeTests : IDisposable
{
    /// <summary>
    /// Read before the constructor body changes the variable. It is null if none was set, and
    /// setting null removes the variable again.
    /// </summary>
    readonly string? zone = Environment.GetEnvironmentVariable("TZ");

    public ClockChangeTests() => MoveTo("Europe/Berlin");

    public void Dispose() => MoveTo(zone);

    [Fact]
    public void Work_and_hire_take_their_time_and_not_an_hour_more_or_less()
    {
        // Thirty seconds before the change: local time is 02:59:30, and 45 seconds later it is
        // 02:00:15.
        var start = new DateTime(2026, 10, 25, 0, 59, 30, DateTimeKind.Utc);
        using var realm = new Realm(new());
        realm.Home.Recruit(RealContent.IdOf("aldric"));
        realm.Give(diamonds: 500);
        realm.Do("buy WoodMill");
        At(seconds: 0);
        realm.Do("build Castle");
        realm.Home.Get<IEmpireBuildersManager>().HireExtraBuilder(durationMinutes: 1);

        Assert.Equal((1, 60, 2), At(seconds: 0));
        Assert.Equal((1, 15, 2), At(seconds: 45));
        Assert.Equal((2, 300, 1), At(seconds: 60));

        (int Level, long Left, int Builders) At(int seconds)
        {
            // Seconds are added in UTC and converted afterwards; added to local time, they would
            // run past the change instead of repeating the hour.
            realm.Home.Clock.Now = start.AddSeconds(seconds).ToLocalTime();
            realm.Do("look");
            return (realm["Castle"].Level, realm["Castle"].SecondsUntilNextLevel, realm.Kingdom.GetBuildersState().totalBuilders);
        }
    }

    [Fact]
    public void Free_dungeons_and_mini_events_last_as_many_hours_as_on_other_days()
    {
        var start = new DateTime(2026, 10, 23, 12, 0, 0, DateTimeKind.Utc);
        using var home = new Household(new(), start.ToLocalTime(), RealContent.Tables);
        home.Get<RovuvodeGracePeriodManager>().ManuallyGrace(UnlockItemType.Rovuvode);
        home.Get<IProjectContextSignalBus>().TryFire(new CampaignStageCompletedSignal("CampaignStage-E01-S08", SagaDifficulty.Normal, isFirstTime: true, default));

        var free = home.Get<IRovuvodeProgressManager>().GetCustomTimeframeForRovuvode(RovuvodeType.Wisdom)!;
        var starter = Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels);
        // Compared in UTC because both spans cross the change: in local time, seven days would
        // look like 6 days and 23 hours.
        Assert.Equal((TimeSpan.FromDays(7), TimeSpan.FromDays(3)), (free.EndTime.ToUniversalTime() - start, starter.End.ToUniversalTime() - start));
    }

    static void MoveTo(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // The runtime caches the local zone, so the new variable would have no effect without
        // this.
        TimeZoneInfo.ClearCachedData();
    }
}
