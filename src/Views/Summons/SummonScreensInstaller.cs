using Game.GetMore;
using Game.Installers;
using Game.Screens.Controllers;
using Game.Summons.Houses;
using Game.Summons.List;
using Game.Summons.Odds;
using Game.Summons.Reveal;
using Infrastructure.Wiring;

namespace Game.Summons;

sealed class SummonScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<SummonAnimationUIController>();
        services.BindScreen<SummonStatsDialog, SummonStatsPages>(SummonStatsScene.Name);
        services.BindAll<SummonListUIController>();
        services.Bind<SummonListViewModel>();
        services.Bind<SummonListItemViewModel.Factory>();
        services.Bind<FusionCards>();
        services.Bind<SummonHouse.Dependencies>();
        services.BindAll<KingdomStructureViewModelTavern>();
        services.BindAll<KingdomStructureViewModelDragonsNest>();
        services.Bind<SummonEventCards>();
        services.BindAll<SummonResultSource>();
        services.Bind<IGetMoreSource, SummonsGetMoreSource>();
    }
}
