using Game.Screens;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Missions.List;

/// The badge of the quest tab. Shown if a quest's reward can be claimed, or if the next chapter of the quest track called the Path can begin.
sealed class QuestsTabBadge(IPlayerSideQuestManager quests) : SignalListenerBase, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        quests.HasCompletedQuests() || quests.HasUnclaimedCompleteAllQuest() ? (true, -1, NotificationType.Reward)
        : (quests.CanShowNextBatchButton(SideQuestType.ProgressionTemplate), -1, NotificationType.Exclamation);

    /// Only subscribes to changes of the quest lists. Completed and claimed quests needn't be observed here, since they update the badges of all tabs.
    public override void Initialize() => listening.To(() => quests.OnSideQuestListUpdated += NotifyChanged,
        () => quests.OnSideQuestListUpdated -= NotifyChanged);

    void NotifyChanged() => Changed?.Invoke();
}
