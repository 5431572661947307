using Infrastructure.Clocks;

namespace Game.GuildBosses;

/// The state of a guild boss cycle and the time until it changes.
public static class GuildBossStateHelper
{
    public enum EventState { Active, Upcoming, Ended }

    extension(GuildBossCycleData? cycle)
    {
        public EventState CurrEventState(ITimeProvider clock) => cycle is null || cycle.startTime.isInFuture(clock) ? EventState.Upcoming
            : cycle.endTime.isInFuture(clock) ? EventState.Active : EventState.Ended;

        /// The seconds until a guild boss leaves this state, such as active. 0 if he is in another state.
        public long SecondsLeftIn(EventState state, ITimeProvider clock) => cycle.CurrEventState(clock) == state ? cycle.SecondsLeft(clock) : 0;

        /// The seconds until the guild boss can be fought, until he can't be fought any more, or until his chests are removed, whichever comes next. 0
        /// without a boss, or if all of that is over.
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
