using Game.Campaign;
using Game.Empire;
using Game.Missions;
using Game.Missions.Kinds;
using Game.PlayModes;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Home;

/// A mode's reason for a badge on the Battle button. Whoever binds one tells the MainScreenNotificationHelper when it changes.
public interface IBattleButtonBadge
{
    NotificationType? ShouldShowNotification();
}

public sealed class MainBattleButtonViewModel(
    IReadOnlyList<IBattleButtonBadge> reasons, PlayModesListItemViewModelProvider modes, IUnlockConditionsManager unlocks, IProjectContextSignalBus signals,
    IPlayerSideQuestManager quests, IEmpireManager kingdom, ISagaProgressManager saga, GameProgressMilestonesDataObject milestones)
{
    const int LongWait = 10;

    /// Newcomers needn't wait long for the builders.
    public bool ShouldShowHand => quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate) is StructureQueryMission { StructureInstance: { } place }
        && kingdom.GetOrCreateStructureManager(place) is { IsUnderConstruction: true, SecondsUntilNextLevel: > LongWait }
        && !saga.DidCompleteStage(milestones.MaxLearningStage, SagaDifficulty.Normal);

    /// As long as the campaign is the only way to a battle, there is nothing to choose.
    public void OnButtonPressed()
    {
        if (unlocks.IsUnlocked(UnlockItemType.Rovuvode)) signals.TryFireEmpty<ShowPlayModesScreenSignal>();
        else signals.TryFireEmpty<ShowCampaignSignal>();
    }

    /// A reward that waits counts more than news.
    public NotificationType? ShouldShowNotification() =>
        reasons.Max(reason => reason.ShouldShowNotification()) ?? (modes.IsAnyNew ? NotificationType.Exclamation : null);
}
