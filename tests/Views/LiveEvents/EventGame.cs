using Game.LiveEvents;
using Game.LiveEvents.Online;
using Game.Missions;
using Infrastructure.Clocks;
using Tests.Guilds;

namespace Tests.LiveEvents;

/// A game on a day with live events.
static class EventGame
{
    static readonly DateTime fair = new(2026, 5, 6, 12, 0, 0);

    extension(PlayedGame game)
    {
        public ILiveEventsManager Events => game.Host.Services.Get<ILiveEventsManager>();

        public LiveEvent Running(MissionType missionType) => game.Events.AllLiveEvents.Single(one => one.MissionType == missionType && one.IsLive);

        /// Goes to a Wednesday with a deck, a tournament, a personal event and a guild event.
        public void GoToTheFair()
        {
            game.Pass(TimeSpan.FromDays(2));
            game.GoOnline();
            game.JoinAny();
            game.Open(() => game.Events.Refresh());
            game.Until(() => game.Events.AllLiveEvents.Count(one => one.IsLive) >= 4, "hear of events");
        }

        /// The same after other features have moved the clock. Goes back by a cycle, in which the schedule was the same and the season hadn't changed.
        public LiveEvent RunningAgain(MissionType missionType)
        {
            if (!game.Events.AllLiveEvents.Any(one => one.MissionType == missionType && one.IsLive))
            {
                game.Pass(fair.AddDays(-LiveEventScheduleConfig.CycleDays) - game.Host.Services.Get<ITimeProvider>().Now);
                game.Open(() => game.Events.Refresh());
            }
            return game.Running(missionType);
        }

        public void Earn(MissionType missionType, int points) => game.Open(() => game.Events.AddEventPoints(game.Running(missionType), points, "Test"));
    }
}
