using Game.Missions;
using Game.Players;
using Infrastructure.Content;
using Infrastructure.Signals;

namespace Game.Explore;

public sealed class ExploreMissionManager(ILocalPlayerProvider players, IPlayerSideQuestManager quests, Rows<ExploreZoneData> zones)
    : SignalListenerBase, IExploreMissionManager
{
    HashSet<string>? Steps => players.LocalPlayer?.data.ExploreMissionManagerData.UniqueIds;

    public override void Initialize() => listening.To(() => quests.OnSideQuestComplete += ForgetSteps, () => quests.OnSideQuestComplete -= ForgetSteps);

    /// True if the player has completed this step of a quest in a land. A step that only consists of returning home also counts if he has left the land in
    /// another way.
    public bool HasCompletedStep(string uniqueId) => Steps?.Contains(uniqueId) == true
        || players.LocalPlayer is { data.shouldLoadIntoExplore: false }
            && zones.Values.Any(zone => zone.Objects.TryGetValue(uniqueId, out var one) && one.IsPlainWayHome);

    public void NotifyStepCompleted(string uniqueId) => Steps?.Add(uniqueId);

    void ForgetSteps(SideQuest quest, string? subdivisionId, int increment)
    {
        if (quest.type == SideQuestType.ExploreTemplate) Steps?.Clear();
    }
}
