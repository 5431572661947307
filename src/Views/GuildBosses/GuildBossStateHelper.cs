using Infrastructure.Clocks;

namespace Game.GuildBosses;

/// Where a cycle stands, and how long yet.
public static class GuildBossStateHelper
{
    public enum EventState { Active, Upcoming, Ended }

    extension(GuildBossCycleData? cycle)
    {
        public EventState CurrEventState(ITimeProvider clock) => cycle is null || cycle.startTime.isInFuture(clock) ? EventState.Upcoming
            : cycle.endTime.isInFuture(clock) ? EventState.Active : EventState.Ended;

        /// To the end of that state; 0 as soon as another has begun, though the clock leapt over the turn.
        public long SecondsLeftIn(EventState state, ITimeProvider clock) => cycle.CurrEventState(clock) == state ? cycle.SecondsLeft(clock) : 0;

        /// To the next turn of the cycle; 0 when none is known.
        public long SecondsLeft(ITimeProvider clock)
        {
            if (cycle is null) return 0;
            ReadOnlySpan<long> turns = [cycle.startTime, cycle.endTime, cycle.removalTime];
            foreach (var turn in turns)
                if (turn.isInFuture(clock)) return Math.Max(0, turn.LocalSecondsUntilTimestamp(clock));
            return 0;
        }
    }
}
