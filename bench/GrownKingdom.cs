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

/// Homes without a window.
static class GrownKingdom
{
    /// A player who has just begun, and isn't at home yet. He came from no disk, so nothing of him is saved.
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

    /// That of a player of this day.
    public static Container Open(HeadlessHost game, int day) => Open(game, GrownPlayer.Disk(day));

    public static Container Open(HeadlessHost game, IDisk disk)
    {
        SaveCodec.WarmUp();                                       // as the program does on a worker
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
