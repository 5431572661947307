using Game.LiveEvents;
using Game.Missions;
using Tests.Guilds;

namespace Tests.LiveEvents;

/// A game on a day on which events run.
static class EventGame
{
    extension(PlayedGame game)
    {
        public ILiveEventsManager Events => game.Host.Services.Get<ILiveEventsManager>();

        public LiveEvent Running(MissionType kind) => game.Events.AllLiveEvents.Single(one => one.MissionType == kind && one.IsLive);

        /// On a Wednesday on which a deck, a tournament, an event and one of the guild run.
        public void GoToTheFair()
        {
            game.Pass(TimeSpan.FromDays(2));
            game.GoOnline();
            game.JoinAny();
            game.Open(() => game.Events.Refresh());
            game.Until(() => game.Events.AllLiveEvents.Count(one => one.IsLive) >= 4, "hear of events");
        }

        public void Earn(MissionType kind, int points) => game.Open(() => game.Events.AddEventPoints(game.Running(kind), points, "Test"));
    }
}
