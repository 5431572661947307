/*
 * Registers the popup coordinator, the record of seen announcements and the news step in the
 * kingdom's container.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.News;

sealed class NewsInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<PopupCoordinator>();
        services.Bind<PopupAnnouncementViewedManager>();
        services.BindAll<NewsAnnouncementCoordinator>();
    }
}
