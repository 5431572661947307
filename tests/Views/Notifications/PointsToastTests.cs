/*
 * Earns points through the real events manager while a summon is playing, and checks that toasts
 * appear only after it ends. Three events are told apart by their goals: one has a goal ahead, one
 * is already past its last goal, and one has a goal for the guild.
 */
using Game.Identity;
using Game.LiveEvents;
using Game.Missions;
using Game.Summons.Reveal;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Empire;
using Xunit;

namespace Tests.Notifications;

public sealed class PointsToastTests
{
    [Fact]
    public void Points_wait_for_the_end_of_a_summon_and_those_beyond_the_last_goal_are_not_told() => KingdomJourneyTests.Play(day: 7, (game, _) =>
    {
        var signals = game.Kingdom.Get<IProjectContextSignalBus>();
        game.Kingdom.Get<ILocalArenaPlayerProvider>().SetGuildForLocalPlayer(new() { guildId = "owls", tag = "OWL" });
        signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: true));
        Earn("Big Catch", 30, lastTarget: 100);
        Earn("Harvest", 5);
        Earn("Hunt", 7, isForGuilds: true);
        game.Host.Run(seconds: 1);
        Assert.False(game.Host.StageInspector.Sees("Big Catch"));

        signals.Fire(new SummonAnimationStateChangedSignal(isPlaying: false));
        game.See("Big Catch").Miss("Harvest").See("Hunt (guild)");

        // A lastTarget of 0 puts any points beyond the last personal goal, so Harvest stays
        // untold. Hunt has the same 0, but its guild goals still earn it a toast.
        void Earn(string name, int points, int lastTarget = 0, bool isForGuilds = false)
        {
            var data = new LiveEventData
            {
                id = name,
                name = name,
                type = SideQuestType.Event,
                missionType = MissionType.SummonHeroesEvent,
                personalTiers = [new() { target = lastTarget }],
                guild = isForGuilds ? new() { goals = [new()] } : null,
            };
            // The task must be done at once, since nothing here awaits it.
            Assert.True(game.Kingdom.Get<ILiveEventsManager>().AddEventPoints(new(data, new(data), game.Kingdom.Get<ITimeProvider>()), points, "Test").IsCompletedSuccessfully);
        }
    });
}
