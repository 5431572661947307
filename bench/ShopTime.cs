using Backend.Local;
using Engine.Platform;
using Game.Installers;
using Game.Players;
using Game.Screens;
using Game.Shell;
using Game.Shop;
using Game.StaticData;
using Infrastructure.Storage;
using Tests.Players;
using static SceneTime;

/// What the shop costs the main thread, without the filling of pixels.
static class ShopTime
{
    const int Rounds = 60;

    [Benchmark("shop", "how long the shop takes to open")]
    public static void Print()
    {
        var game = new Headless();
        DataLoader.Open(GameContent.Load());
        game.Services.BindInstance<IDisk>(GrownPlayer.Disk(30));
        game.Services.BindCloudInMemory(game.Scene.Loop);
        var kingdom = game.Run(() =>
        {
            var services = GameInstallers.Open(game.Services);
            services.Get<GameFlow>().Init();
            services.Get<IMutableLocalPlayerProvider>().TriggerReady();
            return services.Get<IGameSceneManager>().LoadKingdomScene();
        })!;
        game.Run(seconds: 2);
        var (shop, stack) = (kingdom.Get<ShopScreenUIController>(), kingdom.Get<IScreensStackManager>());
        stack.CloseAllScreens();

        Console.WriteLine($"the first time, its pictures drawn: {Open():0} ms");
        Console.WriteLine($"milliseconds to open the shop: {Median([.. Enumerable.Range(0, Rounds).Select(_ => Open())]):0.0}");

        double Open()
        {
            var time = Time(() =>
            {
                game.Run(() => shop.Open(state: null));
                game.Run(seconds: 1 / 60.0);
            });
            game.Run(seconds: .5);
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return time;
        }
    }
}
