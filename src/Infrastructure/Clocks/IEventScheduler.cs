namespace Infrastructure.Clocks;

/// Runs actions at set times. Each class that needs a scheduler gets its own instance.
public interface IEventScheduler
{
    /// Schedules an action to run at a set time, and returns its id. With eventIdToReplace, it replaces that action and keeps its id.
    long Schedule(ScheduledEvent scheduledEvent, long? eventIdToReplace = null);
    void Reset();
    void Remove(long id);
}
