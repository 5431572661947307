using Game.Campaign;
using Game.Empire;
using Game.Missions;
using Game.Missions.Kinds;
using Game.PlayModes;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Home;

/// A reason for a badge on the Battle button. When it changes, the implementation must notify MainScreenNotificationHelper.
public interface IBattleButtonBadge
{
    NotificationType? ShouldShowNotification();
}

public sealed class MainBattleButtonViewModel(
    IReadOnlyList<IBattleButtonBadge> badges, PlayModesListItemViewModelProvider modes, IUnlockConditionsManager unlocks, IProjectContextSignalBus signals,
    IPlayerSideQuestManager quests, IEmpireManager empire, ISagaProgressManager saga, GameProgressMilestonesDataObject milestones)
{
    const int LongWait = 10;

    /// True if the tutorial hand points at the Battle button in the kingdom: new players should fight while a building is under construction, unless that is
    /// almost finished.
    public bool ShouldShowHand => quests.GetActiveProgressionMission(SideQuestType.ExploreTemplate)
        is StructureQueryMission { StructureInstance: { } structureInstance }
        && empire.GetOrCreateStructureManager(structureInstance) is { IsUnderConstruction: true, SecondsUntilNextLevel: > LongWait }
        && !saga.DidCompleteStage(milestones.MaxLearningStage, SagaDifficulty.Normal);

    /// Opens the list of game modes, or the campaign if no other mode is unlocked yet.
    public void OnButtonPressed()
    {
        if (unlocks.IsUnlocked(UnlockItemType.Rovuvode)) signals.TryFireEmpty<ShowPlayModesScreenSignal>();
        else signals.TryFireEmpty<ShowCampaignSignal>();
    }

    /// The type of badge to show on the Battle button. Null for none. Badges for rewards take precedence over those for news.
    public NotificationType? ShouldShowNotification() =>
        badges.Max(badge => badge.ShouldShowNotification()) ?? (modes.IsAnyNew ? NotificationType.Exclamation : null);
}
