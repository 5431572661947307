/*
 * Binds the campaign's controllers, its story presenter and its source of items for the kingdom's
 * container, apart from the campaign scene's own bindings.
 */
using Game.Campaign.Stories;
using Game.GetMore;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Campaign;

sealed class CampaignInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CampaignSceneUIController>();
        services.BindAll<CutscenePresenterUIController>();
        services.Bind<EpisodeStoryPresenter>();
        services.Bind<IGetMoreSource, CampaignGetMoreSource>();
    }
}
