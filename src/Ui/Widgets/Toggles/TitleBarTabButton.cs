/*
 * Passes the notifications of a tab on to its badge controller, either as a number or as a symbol.
 * The toggle and the label are only held here for the code that uses the tab.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Widgets.Badges;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Widgets.Toggles;

/// A tab in the title bar of a screen, with a notification badge.
public sealed class TitleBarTabButton : Component
{
    public required Toggle Toggle { get; init; }
    public required Label Label { get; init; }
    public required PanelNotificationController NotificationContainer { get; init; }

    public void SetNumberedNotification(int count)
    {
        // A count of 0 or less turns the badges off, so "0" is never shown; 1 is the first number
        // to appear.
        if (count < 1) NotificationContainer.DisableAll();
        else NotificationContainer.SetNumberedNotification(FormatNumberedNotification(count));
    }

    public void ToggleNotification(bool hasNotification, NotificationType type = NotificationType.Exclamation)
    {
        // Types other than Reward are shown as an exclamation mark.
        if (type == NotificationType.Reward) NotificationContainer.ShowRewardNotification(hasNotification);
        else NotificationContainer.SetExclamationNotification(hasNotification);
    }
}
