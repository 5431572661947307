using Engine.Platform;
using Game.Screens;
using Game.Shop;
using static SceneTime;

/// What the shop costs the main thread, without the filling of pixels.
static class ShopTime
{
    const int Rounds = 60;

    [Benchmark("shop", "how long the shop takes to open")]
    public static void Print()
    {
        var game = new Headless();
        var kingdom = GrownKingdom.Open(game, day: 30);
        var (shop, stack) = (kingdom.Get<ShopScreenUIController>(), kingdom.Get<IScreensStackManager>());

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
