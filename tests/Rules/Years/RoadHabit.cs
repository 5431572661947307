using Game.Battles;
using Game.Campaign;
using Game.Explore;
using Game.Missions;
using Game.Missions.Kinds;
using Tests.Explore;

namespace Tests.Years;

/// Walks through the lands of the errands, from the first road on, and fights enemies who block the way.
sealed class RoadHabit : Habit
{
    const int MostWalks = 40;

    public override int Order => 5;

    public override void Visit(Lord lord)
    {
        var quests = lord.Get<IPlayerSideQuestManager>();
        for (var walks = 0; walks < MostWalks && lord.Get<IExploreZonesManager>().GetCurrentExploreZoneData() != null; walks++)
        {
            if (quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate) is not QueryMissionExploreGeneric exploreMission) return;
            if (exploreMission.GetPrimaryUniqueId() is not { } goal)
                lord.Manor.Do(() => lord.Get<MissionRewardClaimer>().Claim(quests.GetActiveSideQuests(SideQuestType.ExploreTemplate, [])[0]));
            else if (Walk(lord, goal) is { } stage && CampaignHabit.Fight(lord, stage, SagaDifficulty.Normal)?.result != BattleInfoResult.Victory) return;
        }
    }

    /// Walks to the goal. Returns the stage that has to be won first, if there is one.
    static string? Walk(Lord lord, string goal)
    {
        string? stage = null;
        lord.Manor.Do(() =>
        {
            using var hiker = new Hiker(lord.Get<IExploreZonesManager>(), lord.Get<ExploreObjectDependencies>(), id => stage = id);
            hiker.WalkTo(goal);
        });
        return stage;
    }
}
