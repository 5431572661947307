using Infrastructure.Wiring;

namespace Game.Analytics;

sealed class AnalyticsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<AnalyticsEventBuffer>();
        services.Bind<AnalyticsLogWriter>();
        services.BindAll<AnalyticsManager>();
    }
}
