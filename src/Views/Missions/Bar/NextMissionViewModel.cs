using Game.Campaign;
using Game.Explore;
using Game.Missions.Going;
using Game.Missions.Kinds;
using Game.Rewards;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Missions.Bar;

/// Requests that the tutorial hand points at this mission.
public readonly record struct NextMissionViewShowHandSignal(Mission? Mission);

public enum MissionIconType { Default, Explore, Training, Structure }

/// The quest that the player should do next, for the bar above the Battle button. While he explores a land, its targets are in that land.
public sealed class NextMissionViewModel(IPlayerSideQuestManager quests, MissionRewardClaimer claims, QuestNavigator navigator,
    ICampaignSceneUIController campaign, ISceneServiceLocator scenes, IProjectContextSignalBus signals,
    IExploreOrchestrator? explore = null) : SignalListenerBase
{
    Mission? shown, pointedAt;
    SideQuest? quest;

    public event Action? OnDisplayedMissionChanged;

    public bool HasMissionToDisplay => shown is not null;
    public string DisplayText { get; private set; } = "";
    public int CurrTargetIndex { get; private set; }
    public int TargetValue => quest?.targetValue ?? 0;
    public bool ShouldShowProgress => shown?.ShouldShowProgress == true;
    public PlayerReward? MissionReward => ShouldShowReward ? quest!.rewards[0] : null;
    public bool ShouldShowReward => quest is { status: QuestStatus.Completed, rewards.Count: > 0 };
    public bool ShouldShowHand => ShouldShowReward || shown is not null && pointedAt == shown || LeadsHome;

    /// True if the player is exploring, but the current quest must be done in the kingdom.
    public bool LeadsHome => explore is { IsInExplore: true } && shown is not null and not QueryMissionExploreGeneric;

    public MissionIconType MissionIconType => shown switch
    {
        QueryMissionExploreGeneric => MissionIconType.Explore,
        CountMissionTrainHeroInRecruitCenterLevel => MissionIconType.Training,
        StructureQueryMission { StructureInstance: not null } => MissionIconType.Structure,
        _ => MissionIconType.Default,
    };

    public override void Initialize()
    {
        listening.To<NextMissionViewShowHandSignal>(signals, Point);
        listening.To(() => quests.OnSideQuestProgressed += OnProgressed, () => quests.OnSideQuestProgressed -= OnProgressed);
        listening.To(() => quests.OnSideQuestComplete += OnComplete, () => quests.OnSideQuestComplete -= OnComplete);
        quests.RunWhenInitialized(UpdateDisplayedMission);
    }

    /// Leads the player to the place where the displayed quest can be done: opens the right screen or, if the quest's target is in the land that he explores,
    /// moves the camera there.
    public void HandleMissionClicked()
    {
        if (shown is not { } mission || quest is not { } open) return;
        if (pointedAt == mission) pointedAt = null;
        var (isInLand, isOfLand) = (explore is { IsInExplore: true }, mission is QueryMissionExploreGeneric);
        if (isInLand && isOfLand)
        {
            if (scenes.TryLocate<IQuestCameraToggle>(IQuestCameraToggle.Scene) is { } camera) camera.Toggle();
            else VududuzLogger.LogReportedErrorOnce("NextMissionViewModel couldn't resolve explore quest arrow target position.",
                "NextMissionViewModel.missing.explore.arrow.target");
        }
        else if (isInLand) LeaveAndGo(open).Forget();
        else if (isOfLand) campaign.TryStartExploreFromCurrentZone();
        else navigator.ActionFor(open)?.Invoke();
    }

    /// Claims the reward of the displayed quest and shows the next one. Null if the quest isn't completed.
    public IReadOnlyList<PlayerReward>? FinalizeActiveQuest()
    {
        if (quest is not { status: QuestStatus.Completed } done) return null;
        var rewards = claims.ClaimFromBar(done);
        UpdateDisplayedMission();
        return rewards;
    }

    async Task LeaveAndGo(SideQuest open)
    {
        await explore!.EndExplore();
        navigator.ActionFor(open)?.Invoke();
    }

    void Point(NextMissionViewShowHandSignal signal)
    {
        if (signal.Mission is null) return;
        pointedAt = signal.Mission;
        if (pointedAt == shown) OnDisplayedMissionChanged?.Invoke();
    }

    void OnProgressed(SideQuest moved, string? subdivisionId, int increment, int count, int target) => OnComplete(moved, subdivisionId, increment);

    void OnComplete(SideQuest moved, string? subdivisionId, int increment)
    {
        if (moved.type == SideQuestType.ExploreTemplate) UpdateDisplayedMission();
    }

    void UpdateDisplayedMission()
    {
        shown = quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate);
        quest = shown is null ? null : quests.GetMissionWithId(shown.missionType, SideQuestType.ExploreTemplate, shown.SubdivisionId);
        if (quest is null) shown = null;
        signals.TryFire(new ExploreQuestArrowSetVisibleSignal(quest is { status: not QuestStatus.Completed }));
        if (quest is { status: QuestStatus.Completed, rewards.Count: 0 })
        {
            FinalizeActiveQuest();                                // quests without a reward need no claiming
            return;
        }
        (DisplayText, CurrTargetIndex) = quest is null ? ("", 0) : (quests.GetLocalizedNameAndDescription(quest).Name, quests.GetMissionCurrentProgress(quest));
        OnDisplayedMissionChanged?.Invoke();
    }
}
