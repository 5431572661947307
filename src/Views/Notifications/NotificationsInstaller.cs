using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Notifications;

sealed class NotificationsInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<AskForPushPermissionsUIController>();
}
