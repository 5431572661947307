using Infrastructure.Wiring;

namespace Game.Notifications;

sealed class DeviceNotificationsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ReminderScheduler>();
        services.BindAll<DeviceNotificationsHelper>();
    }
}
