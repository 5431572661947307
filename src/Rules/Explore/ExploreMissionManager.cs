using Game.Missions;
using Game.Players;
using Infrastructure.Signals;

namespace Game.Explore;

public sealed class ExploreMissionManager(ILocalPlayerProvider players, IPlayerSideQuestManager quests) : ListeningService, IExploreMissionManager
{
    HashSet<string>? Steps => players.LocalPlayer?.data.ExploreMissionManagerData.UniqueIds;

    public override void Initialize() => listening.To(() => quests.OnSideQuestComplete += ForgetSteps, () => quests.OnSideQuestComplete -= ForgetSteps);

    public bool HasCompletedStep(string uniqueId) => Steps?.Contains(uniqueId) == true;

    public void NotifyStepCompleted(string uniqueId) => Steps?.Add(uniqueId);

    void ForgetSteps(SideQuest quest, string? subdivisionId, int increment)
    {
        if (quest.type == SideQuestType.ExploreTemplate) Steps?.Clear();
    }
}
