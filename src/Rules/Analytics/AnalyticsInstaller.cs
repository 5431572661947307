/*
 * Registers the event store, the log writer and the manager that passes reports to both.
 */
using Infrastructure.Wiring;

namespace Game.Analytics;

sealed class AnalyticsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RecentAnalyticsEventStore>();
        services.Bind<AnalyticsLogWriter>();
        services.BindAll<AnalyticsManager>();
    }
}
