using Infrastructure.Wiring;

namespace Game.Analytics;

sealed class AnalyticsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<AnalyticsClient>();
        services.Bind<AnalyticsDiary>();
        services.BindAll<AnalyticsManager>();
    }
}
