using Infrastructure.Clocks;

namespace Game.Fusion;

/// The start and end of an event as timestamps. 0 if it has none.
public readonly record struct FusionEventSchedule(long StartTime, long EndTime)
{
    public bool HasSchedule => StartTime >= 1 && EndTime > 0;
    public bool IsValid => this == default || HasSchedule && StartTime < EndTime;

    public bool IsActive(ITimeProvider timeProvider) => HasSchedule && StartTime.isInPast(timeProvider) && EndTime.isInFuture(timeProvider);
}
