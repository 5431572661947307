/*
 * Marks the heroes tab while a character is ready for a level-up. It keeps no state: subscribers
 * to Changed go straight to the training manager, which is also asked anew at every check.
 */
using Game.Screens;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Workshops.TrainingGrounds;

/// One of the heroes has earned a level at the training grounds.
sealed class TrainingTabBadge(ITrainingGroundsManager training) : IMainTabBadge
{
    public event Action? Changed
    {
        add => training.OnTrainingStateChanged += value;
        remove => training.OnTrainingStateChanged -= value;
    }

    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() => (training.IsAnyCharacterReadyForLevelUp, -1, NotificationType.Exclamation);
}
