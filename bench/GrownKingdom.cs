using Backend.Local;
using Engine.Platform;
using Game.Installers;
using Game.Players;
using Game.Players.Energy;
using Game.Saves;
using Game.Saves.Files;
using Game.Screens;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using Tests.Players;

/// Opens the kingdom without a window, for players with different progress.
static class GrownKingdom
{
    /// A new player who isn't at home yet. Nothing is saved, since he wasn't loaded from a disk.
    public static (Container Services, IPlayer Player) Begin(HeadlessHost game)
    {
        DataLoader.Open(GameContentLoader.Load());
        game.Services.BindCloudInMemory(game.Scene.Loop);
        var services = GameInstallers.Open(game.Services);
        var player = services.Get<IPlayerFactory>().Create(new PlayerSaveData { playerData = new([], services.Get<ITimeProvider>()) });
        player.savedData!.InitPlayerEnergy(services.Get<EnergyConfiguration>());
        services.Get<IMutableLocalPlayerProvider>().Set(player);
        services.Get<IMutableLocalPlayerProvider>().TriggerReady();
        return (services, player);
    }

    /// Opens the kingdom of a player on this day.
    public static Container Open(HeadlessHost game, int day) => Open(game, GrownPlayer.Disk(day));

    public static Container Open(HeadlessHost game, IDisk disk)
    {
        SaveCodec.WarmUp();                                       // as the program does on another thread
        DataLoader.Open(GameContentLoader.Load());
        game.Services.BindInstance(disk);
        game.Services.BindCloudInMemory(game.Scene.Loop);
        var kingdom = game.Run(() =>
        {
            var services = GameInstallers.Open(game.Services);
            services.Get<GameFlow>().Init();
            services.Get<IMutableLocalPlayerProvider>().TriggerReady();
            return services.Get<IGameSceneManager>().LoadKingdomScene();
        })!;
        game.Run(seconds: 2);
        kingdom.Get<IScreensStackManager>().CloseAllScreens();
        return kingdom;
    }
}
