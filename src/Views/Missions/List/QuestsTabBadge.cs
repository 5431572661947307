using Game.Screens;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Missions.List;

/// The badge of the quest tab, for rewards and available chapters.
sealed class QuestsTabBadge(IPlayerSideQuestManager quests) : SignalListenerService, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        quests.HasCompletedQuests() || quests.HasUnclaimedCompleteAllQuest() ? (true, -1, NotificationType.Reward)
        : (quests.CanShowNextBatchButton(SideQuestType.ProgressionTemplate), -1, NotificationType.Exclamation);

    /// Only subscribes to changes of whole lists, since the badges are also updated when a quest makes progress.
    public override void Initialize() => listening.To(() => quests.OnSideQuestListUpdated += NotifyChanged, ()
        => quests.OnSideQuestListUpdated -= NotifyChanged);

    void NotifyChanged() => Changed?.Invoke();
}
