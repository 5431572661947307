using Backend.Local;
using Engine.Platform;
using Game.Installers;
using Game.Players;
using Game.Screens;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using Tests.Players;

/// The home of a player of that day, without a window.
static class GrownKingdom
{
    public static Container Open(Headless game, int day)
    {
        DataLoader.Open(GameContent.Load());
        game.Services.BindInstance<IDisk>(GrownPlayer.Disk(day));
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
