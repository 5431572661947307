/*
 * Registers the reminder popup, the manager of the toasts with its helpers, and the badge of the
 * heroes tab. The configuration is bound as one ready instance, so its users share the same
 * settings.
 */
using Game.Installers;
using Game.Notifications.Badges;
using Game.Notifications.Toasts;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Notifications;

sealed class NotificationsInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindScreen<AskForPushPermissionsPopup, VoidPayload>(AskForPushPermissionsScene.Name);
        services.BindInstance(new GameNotificationsConfig());
        services.Bind<ToastPositionFinder>();
        services.BindAll<GameNotificationsManager>();
        services.BindAll<LiveEventPointsToasts>();
        services.BindAll<ArmyButtonUpgradeNotification>();
    }
}
