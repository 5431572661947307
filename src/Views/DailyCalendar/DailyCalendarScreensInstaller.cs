/*
 * Registers the controller of the calendar screen with the container.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.DailyCalendar;

sealed class DailyCalendarScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<DailyCalendarUIController>();
}
