/*
 * Binds the star track to its interface, and the progress bar and blitz chest collector as
 * themselves.
 */
using Infrastructure.Wiring;

namespace Game.Campaign.Prizes;

sealed class PrizesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IStarsProgressDataManager, StarsProgressDataManager>();
        services.Bind<StarsSegmentedProgressBarViewModel>();
        services.Bind<QuickVictoryChestCollector>();
    }
}
