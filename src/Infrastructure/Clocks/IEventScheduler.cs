namespace Infrastructure.Clocks;

/// Runs actions at set times. Each user gets a scheduler of its own.
public interface IEventScheduler
{
    /// Schedules an event and returns its id. A replacement keeps the id of the event that it replaces.
    long Schedule(ScheduledEvent scheduledEvent, long? eventIdToReplace = null);
    void Reset();
    void Remove(long id);
}
