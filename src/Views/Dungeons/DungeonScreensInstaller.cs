using Game.Dungeons.Hubs;
using Game.Dungeons.Levels;
using Game.Dungeons.List;
using Game.GetMore;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Dungeons;

sealed class DungeonScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RovuvodeCategoriesViewModelProvider>();
        services.Bind<RovuvodeStageInfoViewModel.Factory>();
        services.BindAll<DungeonLevelsUIController>();
        services.BindAll<RovuvodeUIController>();
        services.Bind<RovuvodeLevelListItemViewModel.Factory>();
        services.BindAll<RovuvodePlayModesListItemViewModel>();
        services.BindAll<PhantomTrialsPlayModesListItemViewModel>();
        services.Bind<IGetMoreSource, DungeonsGetMoreSource>();
    }
}

/// Installs the services for dungeon battles. They are available in the whole game, since the next level can be started from a battle's result before the
/// kingdom is loaded.
sealed class DungeonBattlesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<DungeonResultActions>();
    }
}
