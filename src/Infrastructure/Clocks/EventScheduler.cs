/*
 * Runs actions once their time has come, by polling the clock from a game-loop timer. Schedule
 * files an entry in both collections and starts the timer; FireWhatIsDue takes due entries from
 * the front and stops it when none are left. Both collections must hold the same entries, so
 * removals go through Remove or Reset.
 */
using Infrastructure.Logging;

namespace Infrastructure.Clocks;

public sealed class EventScheduler : IEventScheduler
{
    static readonly TimeSpan interval = TimeSpan.FromMilliseconds(50);
    readonly ITimeProvider clock;
    readonly IGameLoopTimer timer;
    /// <summary>
    /// Order breaks ties, since the set would drop a second entry with an equal key.
    /// </summary>
    readonly SortedSet<Entry> pending = new(Comparer<Entry>.Create((a, b) => a.Key.CompareTo(b.Key)));
    readonly Dictionary<long, Entry> byId = [];
    long lastId, lastOrder;

    public EventScheduler(ITimeProvider clock, IGameLoopTimer timer)
    {
        (this.clock, this.timer) = (clock, timer);
        timer.Init(interval, FireWhatIsDue);
    }

    public long Schedule(ScheduledEvent scheduledEvent, long? eventIdToReplace = null)
    {
        if (eventIdToReplace is { } replaced) Remove(replaced);
        var entry = new Entry(eventIdToReplace ?? ++lastId, ++lastOrder, scheduledEvent);
        pending.Add(entry);
        byId[entry.Id] = entry;
        timer.Start();
        return entry.Id;
    }

    public void Reset()
    {
        pending.Clear();
        byId.Clear();
    }

    public void Remove(long id)
    {
        if (byId.Remove(id, out var entry)) pending.Remove(entry);
    }

    void FireWhatIsDue()
    {
        while (pending.Min is { } first)
        {
            if (first.Key.At > clock.Now.ToUniversalTime()) return;
            // Removed before it runs, so that an action can schedule again under the same id, and
            // one that throws isn't repeated.
            Remove(first.Id);
            try { first.Event.action?.Invoke(); }
            catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(EventScheduler)); }
        }
        timer.Stop();
    }

    /// A scheduled event. Events at the same time run in the order in which they were scheduled.
    sealed record Entry(long Id, long Order, ScheduledEvent Event)
    {
        // In UTC, since local times repeat when daylight saving ends.
        public (DateTime At, long) Key { get; } = (Event.fireAt.ToUniversalTime(), Order);
    }
}
