using Infrastructure.Clocks;
using Infrastructure.Device;

namespace Game.Notifications;

/// Keeps reminders until their moment, also from one run of the game to the next. They come while the player looks elsewhere: what falls due
/// before his eyes, or while the game is closed, is dropped. A thread of its own wakes for them, since nobody draws frames for a window that isn't seen.
public sealed class ReminderScheduler : IDisposable
{
    const string StoredAs = "Reminders";

    /// After the machine has slept, the clock has jumped and the timer has not.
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
        waiting = [.. store.GetString(StoredAs).Split('\n').Select(Reminder.Read).OfType<Reminder>()];
        timer = new(_ => Look());
        application.FocusChanged += Turn;
        application.Paused += Turn;
        TakeDue();
    }

    /// The newest last. From any thread.
    public event Action<IReadOnlyList<Reminder>>? RemindersDue;

    bool IsPlayerAway => application.IsPaused || !application.HasFocus;

    /// Null for one that isn't waiting.
    public long? DueTimeOf(int id)
    {
        lock (gate) return waiting.Find(one => one.Id == id)?.Due;
    }

    public void Schedule(Reminder reminder) => Change(() =>
    {
        waiting.RemoveAll(known => known.Id == reminder.Id);
        waiting.Add(reminder);
    });

    public void Cancel(int id) => Change(() => waiting.RemoveAll(known => known.Id == id));
    public void CancelAll() => Change(waiting.Clear);

    public void Dispose()
    {
        application.FocusChanged -= Turn;
        application.Paused -= Turn;
        timer.Dispose();
    }

    /// Whenever the timer wakes.
    public void Look()
    {
        if (!IsPlayerAway) return;
        if (TakeDue() is { Count: > 0 } due) RemindersDue?.Invoke(due);
        Wind();
    }

    /// The player turns to the game or away from it. What fell due while he looked at the game is dropped: he could see it for himself.
    void Turn(bool change)
    {
        if (IsPlayerAway) TakeDue();
        Wind();
    }

    /// What has fallen due comes first: the game may see the end of a work before the timer does, and takes back its reminder.
    void Change(Action change)
    {
        Look();
        lock (gate)
        {
            change();
            Keep();
        }
        Wind();
    }

    List<Reminder> TakeDue()
    {
        var now = clock.Now.toTimestamp();
        lock (gate)
        {
            List<Reminder> due = [.. waiting.Where(one => one.Due <= now).OrderBy(one => one.Due)];
            if (waiting.RemoveAll(due.Contains) > 0) Keep();
            return due;
        }
    }

    void Wind()
    {
        lock (gate)
        {
            var next = IsPlayerAway && waiting.Count > 0
                ? TimeSpan.FromMilliseconds(Math.Max(0, waiting.Min(one => one.Due) - clock.Now.toTimestamp())) : Timeout.InfiniteTimeSpan;
            timer.Change(next > longestSleep ? longestSleep : next, Timeout.InfiniteTimeSpan);
        }
    }

    void Keep()
    {
        store.SetString(StoredAs, string.Join('\n', waiting.Select(one => one.Write())));
        store.Save();
    }
}
