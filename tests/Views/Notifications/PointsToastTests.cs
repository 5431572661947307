using Game.LiveEvents;
using Game.Missions;
using Game.Summons.Reveal;
using Infrastructure.Signals;
using Tests.Empire;
using Xunit;

namespace Tests.Notifications;

public sealed class PointsToastTests
{
    [Fact]
    public void Points_wait_for_the_end_of_a_summon_and_those_beyond_the_last_goal_are_not_told()
    {
        var events = new Events();
        KingdomJourneyTests.Play(day: 7, (game, _) =>
        {
            var signals = game.Kingdom.Get<IProjectContextSignalBus>();
            signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: true));
            events.Earn("Big Catch", 30);
            events.Earn("Harvest", 5, wasOvercap: true);
            events.Earn("Hunt", 7, wasOvercap: true, isForGuilds: true);
            game.Host.Run(seconds: 1);
            Assert.False(game.Host.Onlooker.Sees("Big Catch"));

            signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: false));
            game.See("Big Catch").Miss("Harvest").See("Hunt (guild)");
        }, services => services.BindInstance<ILiveEventsManager>(events));
    }

    sealed class Events : ILiveEventsManager
    {
        public event Action<LiveEventPointsAddedArgs>? OnPointsAdded;

        public IReadOnlyList<LiveEventData> AllLiveEvents => [];
        public bool IsPlayerInGuild => false;
        public bool ShouldAnnounce(LiveEventData liveEvent) => false;

        public void Earn(string name, int points, bool wasOvercap = false, bool isForGuilds = false) =>
            OnPointsAdded?.Invoke(new(new() { name = name, type = SideQuestType.Tournament, guild = isForGuilds ? new() : null }, points, wasOvercap));
    }
}
