using Game.Installers;
using Game.News.Kinds;
using Infrastructure.Wiring;

namespace Game.News;

sealed class NewsScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<NewsAnnouncementDialogUIController>();
        services.Bind<NewsPeople>();
        services.Bind<SeasonStartedNewsAnnouncementDialogViewModel.Services>();
        services.Bind<INewsSource, SeasonNews>();
        services.Bind<INewsSource, SeasonalArenaStatusNews>();
        services.Bind<INewsSource, PassNews>();
        services.Bind<INewsSource, LiveEventNews>();
        services.Bind<INewsSource, MiniEventNews>();
        services.Bind<INewsSource, ScheduledFusionNews>();
        services.Bind<INewsSource, SummonBoostNews>();
    }
}
