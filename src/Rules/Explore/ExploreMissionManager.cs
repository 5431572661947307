using Game.Missions;
using Game.Players;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Explore;

public sealed class ExploreMissionManager(ILocalPlayerProvider players, IPlayerSideQuestManager quests) : IExploreMissionManager, IInitializable, IDisposable
{
    readonly Listening listening = new();

    HashSet<string>? Steps => players.LocalPlayer?.data.ExploreMissionManagerData.UniqueIds;

    public void Initialize() => listening.To(() => quests.OnSideQuestComplete += ForgetSteps, () => quests.OnSideQuestComplete -= ForgetSteps);

    public void Dispose() => listening.Dispose();

    public bool HasCompletedStep(string uniqueId) => Steps?.Contains(uniqueId) == true;

    public void NotifyStepCompleted(string uniqueId) => Steps?.Add(uniqueId);

    void ForgetSteps(SideQuest quest, string? subdivisionId, int increment)
    {
        if (quest.type == SideQuestType.ExploreTemplate) Steps?.Clear();
    }
}
