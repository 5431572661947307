namespace Infrastructure.Clocks;

/// Runs actions at moments of the clock. Whoever asks for one has it alone.
public interface IEventScheduler
{
    /// Returns the event's id; a replacement takes over the id of the event that it replaces.
    long Schedule(ScheduledEvent scheduledEvent, long? eventIdToReplace = null);
    void Reset();
    void Remove(long id);
}
