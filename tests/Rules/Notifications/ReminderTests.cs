/*
 * Runs the reminder scheduler and the notifications helper together, with a household clock, a
 * recording desktop and a settings store of their own. Start builds both and Close disposes them,
 * while the household, its Application and the desk live on, so Close and Start together act as a
 * restart of the game. Remind registers a reminder, game.Focus says whether the player is looking,
 * and Pass moves the clock and asks for what is due.
 */
using Game.Notifications;
using Game.Players.Energy;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Values;
using Tests.Players;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Tests.Notifications;

public sealed class ReminderTests : IDisposable
{
    /// <summary>
    /// Fields are set in this order, so the store is replaced before the household is made; Dispose
    /// gives it back last, after everything that may read it.
    /// </summary>
    readonly OverridableValue<SettingsStore>.Scope settings = DeviceSettings.Replace(new SettingsStore());
    readonly Household home = new();
    readonly Desk desk = new();
    readonly Application game;
    ReminderScheduler clock = null!;
    DeviceNotificationsHelper reminders = null!;

    public ReminderTests()
    {
        game = home.Get<Application>();
        Start();
    }

    public void Dispose()
    {
        Close();
        home.Dispose();
        settings.Dispose();
    }

    /// <summary>
    /// Registering again under the same identifier replaces the reminder: "twice" brings the new
    /// text. In "sooner" the new one is due in 59 seconds and is not shown, and the old one is gone
    /// too. The settings are read when the reminder falls due, so switching off and on again loses
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("away", "forge")]
    [InlineData("away, minimised", "forge")]
    [InlineData("away, closed, opened, away", "forge")]
    [InlineData("away, twice", "forge again")]
    [InlineData("away, off", "")]
    [InlineData("away, off, on", "forge")]
    [InlineData("away, sooner", "")]
    [InlineData("away, cancelled", "")]
    [InlineData("", "")]
    [InlineData("away, back", "")]
    public void A_reminder_comes_when_the_player_looks_elsewhere(string story, string expected)
    {
        reminders.AskUserPermissions(null, forced: false);
        Remind("forge", 600);
        // An empty story splits into one empty turn, which matches no case, so the player simply
        // keeps looking at the game.
        foreach (var turn in story.Split(", "))
            switch (turn)
            {
                case "away": game.Focus(false); break;
                case "back": game.Focus(true); break;
                case "minimised": game.Pause(true); break;
                case "closed": Close(); break;
                case "opened": Start(); break;
                case "twice": Remind("forge again", 590); break;
                case "sooner": Remind("forge", 59); break;
                case "cancelled": reminders.ClearNotification("ln_forge", "1"); break;
                case "off" or "on": DeviceSettings.Store.SetInt("ln_forge", turn == "on" ? 1 : 0); break;
            }
        Pass(seconds: 599);
        // This compares whole texts, so "forge again", due after 590 seconds, may already be
        // there.
        Assert.DoesNotContain("forge", desk.Shown);
        Pass(seconds: 1);
        // Looking away after the time has come must not bring a reminder that fell due while the
        // player was looking.
        game.Focus(false);
        clock.CheckDue();
        Assert.Equal(expected, string.Join(' ', desk.Shown));
        // The id must be the same in each run of the game, which string.GetHashCode does not give
        // in .NET. LastId stays 0 when nothing was shown.
        Assert.Equal(expected == "" ? 0 : -1599685342, desk.LastId);                // later starts use this id to replace the notification
    }

    [Fact]
    public void What_fell_due_while_the_game_was_closed_is_forgotten_and_after_a_sleep_the_newest_three_come()
    {
        reminders.AskUserPermissions(null, forced: false);
        Remind("old", 100, "0");
        Close();
        // The old reminder was due after 100 seconds, so at the next start it is already 100
        // seconds late and is dropped.
        home.Clock.Now = home.Clock.Now.AddSeconds(200);
        Start();
        foreach (var number in Enumerable.Range(1, 5)) Remind($"{number}", 100 * number, $"{number}");
        game.Focus(false);
        // One jump passes all five times, 100 to 500 seconds, before a single check. The three
        // latest are shown, in the order they were due.
        Pass(seconds: 40_000);
        Assert.Equal(["3", "4", "5"], desk.Shown);

        desk.Click(desk.LastId);
        Assert.Equal("ln_forge", reminders.GetLastUsedNotification()!.Url);
    }

    /// Six energy points are missing, which are refilled in an hour.
    [Fact]
    public void Full_energy_is_told_of_in_the_language_of_now_though_an_earlier_run_has_promised_it()
    {
        IProjectContextSignalBus signals = new ProjectSignalBus();
        reminders.AskUserPermissions(null, forced: false);
        // The next point takes 600 seconds and the other five 600 each, together 3600. This
        // notifier registers the reminder and takes no further part.
        new PlayerEnergyNotifier(reminders, signals).UpdateNotifications(EnergyType.PVE, missingEnergy: 6, energyCap: 10, currentSecondsToNextGain: 600, normalSecondsToGain: 600);
        Close();
        Start();
        using var notifier = new PlayerEnergyNotifier(reminders, signals);
        notifier.Initialize();
        // The signal is fired while the German texts are in place, so the new notifier words the
        // saved reminder in German; its time stays the same.
        using (Texts.Replace(GameLanguages.German)) signals.Fire(new LanguageChangedSignal(GameLanguages.German));
        game.Focus(false);
        Pass(seconds: 3600);
        Assert.Equal(["Deine Energie ist voll. Der Kampf wartet!"], desk.Shown);
    }

    /// The reminder is rounded to a whole second.
    [Theory]
    [InlineData(0)]
    [InlineData(900)]
    public void A_house_that_is_finished_takes_back_no_reminder_that_is_due(int milliseconds)
    {
        reminders.AskUserPermissions(null, forced: false);
        home.Clock.Now = home.Clock.Now.AddMilliseconds(milliseconds);
        Remind("forge", 600);
        game.Focus(false);
        // With 900 the reminder is set at 0.9 seconds and the clock then moves 599.1, to 600
        // seconds after the start. It must already count as due there, although not quite 600
        // seconds have passed.
        home.Clock.Now = home.Clock.Now.AddMilliseconds(600_000 - milliseconds);
        // The withdrawal comes before the check that would show the reminder, and must not win.
        reminders.ClearNotification("ln_forge", "1");
        clock.CheckDue();
        Assert.Equal(["forge"], desk.Shown);
    }

    [Fact]
    public void Without_a_service_nothing_is_allowed_until_there_is_one()
    {
        desk.IsMissing = true;
        reminders.AskUserPermissions(() => Assert.Fail("nobody has answered"), forced: false);
        Assert.Equal((false, false), (reminders.AreNotificationsAllowed, reminders.AllowLocalNotification("ln_forge")));
        desk.IsMissing = false;
        var isReported = false;
        // The desk answers with a finished task, so the callback has run by the time this call
        // returns.
        reminders.AskUserPermissions(() => isReported = true, forced: false);
        Assert.True(isReported && reminders.AllowLocalNotification("ln_forge"));
    }

    void Start()
    {
        clock = home.Create<ReminderScheduler>();
        reminders = home.Create<DeviceNotificationsHelper>(clock, desk);
        reminders.Initialize();
    }

    void Close()
    {
        reminders.Dispose();
        clock.Dispose();
    }

    /// <summary>
    /// The tests expect the bare text on the desk, so the bold tags have to be removed on the way.
    /// </summary>
    void Remind(string text, int seconds, string identifier = "1") => reminders.RegisterNotification($"<b>{text}</b>", seconds, "ln_forge", identifier, "Done", bypassSettings: false);

    void Pass(int seconds)
    {
        home.Clock.Now = home.Clock.Now.AddSeconds(seconds);
        clock.CheckDue();
    }

    sealed class Desk : IDesktopNotifications
    {
        public event Action<int>? Clicked;

        public List<string> Shown { get; } = [];
        public int LastId { get; private set; }
        public bool IsMissing { get; set; }

        public Task<bool> IsAvailable() => Task.FromResult(!IsMissing);
        public Task Clear() => Task.CompletedTask;
        public void Click(int id) => Clicked?.Invoke(id);

        public Task<bool> TryShow(int id, string title, string text)
        {
            Shown.Add(text);
            LastId = id;
            return Task.FromResult(true);
        }
    }
}
