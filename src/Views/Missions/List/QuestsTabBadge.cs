using Game.Screens;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Missions.List;

/// A quest, a great prize or a chapter waits.
sealed class QuestsTabBadge(IPlayerSideQuestManager quests) : SignalListenerService, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        quests.HasCompletedQuests() || quests.HasUnclaimedCompleteAllQuest() ? (true, -1, NotificationType.Reward)
        : (quests.CanShowNextBatchButton(SideQuestType.ProgressionTemplate), -1, NotificationType.Exclamation);

    /// What happens to single quests, the badges at home hear anyway.
    public override void Initialize() => listening.To(() => quests.OnSideQuestListUpdated += Tell, () => quests.OnSideQuestListUpdated -= Tell);

    void Tell() => Changed?.Invoke();
}
