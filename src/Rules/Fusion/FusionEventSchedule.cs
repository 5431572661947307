using Infrastructure.Clocks;

namespace Game.Fusion;

/// Timestamps; 0 for none.
public readonly record struct FusionEventSchedule(long StartTime, long EndTime)
{
    public bool HasSchedule => StartTime >= 1 && EndTime > 0;
    public bool IsValid => this == default || HasSchedule && StartTime < EndTime;

    public bool IsActive(ITimeProvider timeProvider) => HasSchedule && StartTime.isInPast(timeProvider) && EndTime.isInFuture(timeProvider);
}
