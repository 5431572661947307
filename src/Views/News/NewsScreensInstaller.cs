/*
 * Registers the controller of the news dialog, the helpers for its content and the sources of
 * news. INewsSource is bound once for each source, so a further kind of news needs a binding of
 * its own here.
 */
using Game.Installers;
using Game.News.Kinds;
using Infrastructure.Wiring;

namespace Game.News;

sealed class NewsScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<NewsAnnouncementDialogUIController>();
        services.Bind<NewsCharacterProvider>();
        services.Bind<SeasonStartedNewsAnnouncementDialogViewModel.Services>();
        services.Bind<INewsSource, SeasonNewsSource>();
        services.Bind<INewsSource, SeasonalArenaBuffNewsSource>();
        services.Bind<INewsSource, PassNewsSource>();
        services.Bind<INewsSource, LiveEventNewsSource>();
        services.Bind<INewsSource, MiniEventNewsSource>();
        services.Bind<INewsSource, ScheduledFusionNewsSource>();
        services.Bind<INewsSource, SummonEventNewsSource>();
    }
}
