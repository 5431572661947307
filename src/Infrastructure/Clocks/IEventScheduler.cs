namespace Infrastructure.Clocks;

/// Runs actions at set times. Each class that needs a scheduler gets its own instance.
public interface IEventScheduler
{
    /// Schedules an action for a set time and returns its id. A replacement keeps the id of the action that it replaces.
    long Schedule(ScheduledEvent scheduledEvent, long? eventIdToReplace = null);
    void Reset();
    void Remove(long id);
}
