/*
 * Registers the services that load, write and guard the save, and those that refresh the player's
 * daily data. The container connects them through their constructors: SaveGameService, for
 * example, receives the SaveFileWriter, the SaveBlockReasonTracker and the BlockedSaveReporter
 * bound here.
 */
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Storage;
using Infrastructure.Wiring;

namespace Game.Saves;

sealed class SavesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        // Uses an IDisk from the container if one is registered, otherwise a plain Disk, so the
        // storage can be replaced without changing this method.
        services.BindMethod(projectContainer => new SaveFileStore(projectContainer.TryGet<IDisk>() ?? new Disk(), VududuzAndroidUtils.FilesDirPath,
            projectContainer.Get<ITimeProvider>()));
        services.Bind<SaveBlockReasonTracker>();
        services.Bind<BlockedSaveReporter>();
        services.Bind<IGameDataManager, GameDataManager>();
        services.BindAll<SaveGameService>();
        services.Bind<IDataFileLoader, SaveFileReader>();
        services.BindAll<SaveFileWriter>();
        services.Bind<IPlayerDailyDataManager, PlayerDailyDataManager>();
        services.Bind<IResetsDailyData, DailyCurrencyRefiller>();
        services.BindAll<PlayerDailyRefreshService>().NonLazy().WithOrder(188);     // resets daily data before other services read them
    }
}
