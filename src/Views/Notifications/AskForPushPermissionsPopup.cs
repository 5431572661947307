/*
 * Asks the player about reminders, with both buttons leading to Answer. Either answer is reported
 * and closes the popup, but only a yes goes on to the system's question. If the system has already
 * asked, OnEnable closes the popup without an answer.
 */
using Engine.Input;
using Game.Analytics;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Notifications;

/// Explains reminders before the system asks for the permission to show them.
public sealed class AskForPushPermissionsPopup : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly IDeviceNotificationsHelper deviceNotificationsHelper = null!;
    [Inject] readonly IAnalyticsManager analyticsManager = null!;

    public required Button approveButton { get; init; }
    public required Button laterButton { get; init; }

    public override bool IsFullScreen => false;

    protected override void OnCreate()
    {
        approveButton.Clicked += () => Answer(isApproved: true);
        laterButton.Clicked += () => Answer(isApproved: false);
    }

    protected override void OnEnable()
    {
        // Set before the check below, so it takes effect even if the popup closes at once.
        deviceNotificationsHelper.ShouldRequestNotificationsPeriodically = true;
        if (deviceNotificationsHelper.DidAskUserForNotification) CloseIfShowing();
    }

    void Answer(bool isApproved)
    {
        analyticsManager.ReportPushNotificationDialogResponse(isApproved);
        if (isApproved) deviceNotificationsHelper.AskUserPermissions(afterApproval: null, forced: false);
        Close();
    }
}
