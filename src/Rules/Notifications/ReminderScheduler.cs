using Infrastructure.Clocks;
using Infrastructure.Device;

namespace Game.Notifications;

/// Schedules notifications and saves them for the next run. They are only shown while the game is in the background; those that are due while the player is
/// in the game or while it is closed are dropped. Uses a timer on its own thread, since no frames are drawn for a hidden window.
public sealed class ReminderScheduler : IDisposable
{
    const string SettingName = "Reminders";

    /// The maximum interval between two checks for notifications that are due. Necessary since the timer doesn't include the time while the computer is
    /// asleep.
    static readonly TimeSpan longestSleep = TimeSpan.FromSeconds(20);

    readonly Lock gate = new();
    readonly List<Reminder> waiting;
    readonly SettingsStore store = DeviceSettings.Store;
    readonly ITimeProvider clock;
    readonly Application application;
    readonly Timer timer;

    public ReminderScheduler(ITimeProvider clock, Application application)
    {
        (this.clock, this.application) = (clock, application);
        waiting = [.. store.GetString(SettingName).Split('\n').Select(Reminder.Read).OfType<Reminder>()];
        timer = new(_ => CheckDue());
        application.FocusChanged += Turn;
        application.Paused += Turn;
        TakeDue();
    }

    /// Raised with the notifications that are due, the latest one last. Can be raised on any thread.
    public event Action<IReadOnlyList<Reminder>>? RemindersDue;

    bool IsPlayerAway => application.IsPaused || !application.HasFocus;

    /// The time when a notification is due, in Unix milliseconds. Null if it isn't scheduled.
    public long? DueTimeOf(int id)
    {
        lock (gate) return waiting.Find(one => one.Id == id)?.Due;
    }

    public void Schedule(Reminder reminder) => UpdateReminders(() =>
    {
        waiting.RemoveAll(known => known.Id == reminder.Id);
        waiting.Add(reminder);
    });

    public void Cancel(int id) => UpdateReminders(() => waiting.RemoveAll(known => known.Id == id));
    public void CancelAll() => UpdateReminders(waiting.Clear);

    public void Dispose()
    {
        application.FocusChanged -= Turn;
        application.Paused -= Turn;
        timer.Dispose();
    }

    /// Raises RemindersDue with the device notifications that are due, if the player isn't in the game. Called by the timer.
    public void CheckDue()
    {
        if (!IsPlayerAway) return;
        if (TakeDue() is { Count: > 0 } due) RemindersDue?.Invoke(due);
        ResetTimer();
    }

    /// Called when the game's window loses or regains the focus or is minimised. If the player has left it, drops the notifications that became due while he
    /// was playing. `change` isn't used.
    void Turn(bool change)
    {
        if (IsPlayerAway) TakeDue();
        ResetTimer();
    }

    /// Changes the list of scheduled desktop notifications. Those that are due are shown first, since the game may cancel a notification before the timer has
    /// checked it.
    void UpdateReminders(Action change)
    {
        CheckDue();
        lock (gate)
        {
            change();
            SaveReminders();
        }
        ResetTimer();
    }

    List<Reminder> TakeDue()
    {
        var now = clock.Now.toTimestamp();
        lock (gate)
        {
            List<Reminder> due = [.. waiting.Where(one => one.Due <= now).OrderBy(one => one.Due)];
            if (waiting.RemoveAll(due.Contains) > 0) SaveReminders();
            return due;
        }
    }

    void ResetTimer()
    {
        lock (gate)
        {
            var next = IsPlayerAway && waiting.Count > 0
                ? TimeSpan.FromMilliseconds(Math.Max(0, waiting.Min(one => one.Due) - clock.Now.toTimestamp())) : Timeout.InfiniteTimeSpan;
            timer.Change(next > longestSleep ? longestSleep : next, Timeout.InfiniteTimeSpan);
        }
    }

    void SaveReminders()
    {
        store.SetString(SettingName, string.Join('\n', waiting.Select(one => one.Write())));
        store.Save();
    }
}
