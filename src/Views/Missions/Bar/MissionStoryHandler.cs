using Game.Explore;
using Game.Tutorials;
using Game.Widgets.Stories;
using Infrastructure.Signals;

namespace Game.Missions.Bar;

/// Shows the dialogs at the start and at the end of a quest. One instance belongs to the kingdom and another one to the lands that the party explores. Only
/// the instance of the visible place is active.
public sealed class MissionStoryHandler(IPlayerSideQuestManager quests, CharacterStoryDialogViewModel story,
    IProjectContextSignalBus signals, IExploreOrchestrator? explore = null)
    : SignalListenerBase
{
    Mission? lastMission;
    QuestStatus lastStatus;

    /// True while exploring a land, false in the kingdom.
    public bool IsInLand { get; init; }

    public override void Initialize() => quests.RunWhenInitialized(() =>
    {
        CacheCurrentState();
        listening.To(() => quests.OnSideQuestListUpdated += Refresh, () => quests.OnSideQuestListUpdated -= Refresh);
        listening.To(() => quests.OnSideQuestComplete += OnComplete, () => quests.OnSideQuestComplete -= OnComplete);
        listening.To(() => quests.OnSideQuestClaimed += OnClaimed, () => quests.OnSideQuestClaimed -= OnClaimed);
    });

    /// Remembers the current exploration quest and its status without showing its story dialog. Later, a dialog is only shown when one of them has changed.
    public void CacheCurrentState() => TryUpdateMission(out _, out _);

    void OnComplete(SideQuest quest, string? subdivisionId, int increment) => OnClaimed(quest);

    void OnClaimed(SideQuest quest)
    {
        if (quest.type == SideQuestType.ExploreTemplate) Refresh();
    }

    void Refresh()
    {
        var (before, statusBefore) = (lastMission, lastStatus);
        if (!TryUpdateMission(out var mission, out var status) || (explore?.IsInExplore == true) != IsInLand) return;
        var isNew = mission != before;
        if (status == QuestStatus.Completed && !isNew && statusBefore != QuestStatus.Completed) Play(mission.CompletedDialog);
        else if (status == QuestStatus.InProgress && (isNew || statusBefore != QuestStatus.InProgress))
        {
            Play(mission.StartedDialog);
            if (mission.ShouldShowTutorialHand) signals.TryFire(new NextMissionViewShowHandSignal(mission));
        }
    }

    bool TryUpdateMission([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Mission? mission, out QuestStatus status)
    {
        mission = quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate);
        status = default;
        if (mission is null || quests.GetMissionWithId(mission.missionType, SideQuestType.ExploreTemplate, mission.SubdivisionId) is not { } quest)
        {
            lastMission = null;
            return false;
        }
        (lastMission, lastStatus) = (mission, status = quest.status);
        return true;
    }

    void Play(IReadOnlyList<StoryState> lines)
    {
        if (lines.Count > 0) story.Init([.. lines.Select(CharacterStoryDialogViewModel.StoryState.Of)]);
    }
}
