/*
 * Drives PopupCoordinator through a frame loop with simple steps and a stage whose state the tests
 * set. The steps share two fields of the test: waiting holds how many popups each place still has,
 * and shown logs what appeared and when a chain ended. Begin opens a chain, and ComeHome reports
 * that no screen is open and then runs a second of frames. Frames and wall time are separate: Run
 * moves the loop, while the minute of peace passes when a test changes home.Clock.
 */
using Engine;
using Game.News;
using Game.Players;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Clocks;
using Tests.Players;
using Xunit;

namespace Tests.News;

public sealed class PopupChainTests : IDisposable
{
    readonly Household home = new();
    readonly FrameLoop frameLoop = new();
    readonly List<string> shown = [];
    readonly Dictionary<PopupPriority, int> waiting = [];
    readonly Stage stage = new();
    readonly PopupCoordinator popups;

    /// <summary>
    /// The steps are handed over in reverse, so the order the tests expect has to come from Place
    /// and not from the list.
    /// </summary>
    public PopupChainTests() => popups = new(
        [.. Enum.GetValues<PopupPriority>().Reverse().Select(place => new Step(place, this))],
        stage, home.Get<ILocalPlayerProvider>(), home.Clock, frameLoop, new GameConfiguration());

    public void Dispose()
    {
        // The coordinator goes first because it was given the household's clock and player
        // provider.
        popups.Dispose();
        home.Dispose();
    }

    [Fact]
    public void All_that_waits_comes_in_its_order_and_then_there_is_peace_for_a_minute()
    {
        (waiting[PopupPriority.Offer], waiting[PopupPriority.News], waiting[PopupPriority.OfflineSummary], waiting[PopupPriority.DailyCalendar]) = (1, 2, 1, 1);
        InFrame(() => popups.Begin(stage));
        Assert.Empty(shown);
        // Five popups are waiting, and the end of the chain adds a sixth entry, so six homecomings
        // are enough.
        for (var i = 0; i < 6; i++) ComeHome();
        Assert.Equal("OfflineSummary DailyCalendar News News Offer end", string.Join(' ', shown));

        waiting[PopupPriority.Offer] = 1;
        // After 59 seconds the count is still 6; one second more completes the minute and the
        // offer becomes the seventh entry.
        Assert.Equal(6, ComeHomeAfter(seconds: 59));
        Assert.Equal(7, ComeHomeAfter(seconds: 1));
    }

    [Theory]
    [InlineData(59, 0)]
    [InlineData(60, 1)]
    public void A_home_that_wakes_keeps_the_peace_too(int seconds, int expected)
    {
        Wake();                                                   // no popup is waiting, so the chain ends at once
        waiting[PopupPriority.News] = 1;
        home.Clock.Now = home.Clock.Now.AddSeconds(seconds);
        Wake();
        Assert.Equal(expected, shown.Count(popup => popup != "end"));

        void Wake()
        {
            InFrame(() => popups.Begin(stage));
            Run(seconds: 1);
        }
    }

    [Fact]
    public void A_clock_that_stood_ahead_keeps_nobody_waiting()
    {
        // A wait counted from this time would last more than a hundred days, yet the popup must
        // come without a second passing.
        home.Player.data.lastPopupTime = home.Clock.Now.AddDays(100).toRoundedTimestamp();
        waiting[PopupPriority.Rating] = 1;
        // Begin finds the stage occupied, so it is the later homecoming that brings the popup. The
        // expected 1 is that popup alone, as the chain's end would add another entry.
        stage.IsFree = false;
        InFrame(() => popups.Begin(stage));
        stage.IsFree = true;
        Assert.Equal(1, ComeHomeAfter(seconds: 0));
    }

    /// <summary>
    /// The flag tells whether the popup comes by itself once the obstacle is gone. After a lesson
    /// or loading it does; after a battle or building it waits for the next homecoming.
    /// </summary>
    [Theory]
    [InlineData("battle", false)]
    [InlineData("lesson", true)]
    [InlineData("loading", true)]
    [InlineData("building", false)]
    public void Nothing_disturbs_the_player(string occupation, bool goesOnByItself)
    {
        waiting[PopupPriority.News] = 1;
        stage.IsFree = occupation != "battle";
        (stage.IsTutorialPlaying, stage.IsHidden) = (occupation == "lesson", occupation == "loading");
        if (occupation == "building")
        {
            stage.IsFree = false;
            InFrame(() => popups.Begin(stage));
            stage.IsFree = true;
            // The chain was begun while the stage was occupied, and this call makes the next
            // homecoming, the one reported just below, pass without a popup.
            popups.SuppressNextPopup();
        }
        InFrame(() =>
        {
            if (occupation != "building") popups.Begin(stage);
            popups.OnNoScreensDisplayed();
        });
        Run(seconds: 2);
        Assert.Empty(shown);

        (stage.IsFree, stage.IsTutorialPlaying, stage.IsHidden) = (true, false, false);
        Run(seconds: 2);
        // Nothing but frames has run since the obstacle went away, so a popup here came without a
        // new homecoming.
        Assert.Equal(goesOnByItself, shown.Count > 0);
        ComeHome();
        Assert.Equal("News", shown[0]);
    }

    int ComeHomeAfter(double seconds)
    {
        home.Clock.Now = home.Clock.Now.AddSeconds(seconds);
        ComeHome();
        return shown.Count;
    }

    void ComeHome()
    {
        InFrame(popups.OnNoScreensDisplayed);
        Run(seconds: 1);
    }

    /// <summary>
    /// The loop takes a function that returns a task, so a plain action is wrapped and reported as
    /// finished at once.
    /// </summary>
    void InFrame(Action action) => frameLoop.Begin(() =>
    {
        action();
        return Task.CompletedTask;
    });

    void Run(double seconds)
    {
        // One second is 60 steps of 1/60 second.
        for (var frame = 0; frame < seconds * 60; frame++) frameLoop.Step(1 / 60f);
    }

    sealed class Step(PopupPriority place, PopupChainTests test) : IPopupStep
    {
        public PopupPriority Place => place;

        public bool TryShow()
        {
            // A place without an entry counts as zero, so tests set just the places they need.
            if (test.waiting.GetValueOrDefault(place) == 0) return false;
            test.waiting[place]--;
            test.shown.Add($"{place}");
            return true;
        }

        public void OnChainEnded()
        {
            // One place writes the entry, so a chain's end is logged once however many steps hear
            // of it.
            if (place == PopupPriority.News) test.shown.Add("end");
        }
    }

    sealed class Stage : IHomeScreenState, ITutorialService
    {
        public bool IsFree { get; set; } = true;
        public bool IsHidden { get; set; }
        public bool IsCounting { get; set; }
        public bool IsTutorialPlaying { get; set; }
        public TutorialScreenType AllowedScreenType => default;
    }
}
