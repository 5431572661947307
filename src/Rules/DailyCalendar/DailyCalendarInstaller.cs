/*
 * Registers the daily calendar's tile provider, state queries and collector in the project's
 * container.
 */
using Infrastructure.Wiring;

namespace Game.DailyCalendar;

sealed class DailyCalendarInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CalendarTileProvider>();
        services.BindAll<DailyCalendarUtils>();
        services.Bind<DailyCalendarCollector>();
    }
}
