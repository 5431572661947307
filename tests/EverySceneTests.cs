/*
 * Loads every scene named by the blueprints of the game's assembly, lets it run for 0.2 seconds
 * and unloads it. Each name is a separate test case with a new game.
 */
using Engine.Building;
using Game.Shell.Loading;
using Game.Shell.Navigation;
using Xunit;

namespace Tests;

public class EverySceneTests
{
    public static TheoryData<string> Names => [.. new Blueprints(typeof(LoadingScreenScene).Assembly).Names.Order()];

    /// With the services of the whole game, from its building to its end.
    [Theory, MemberData(nameof(Names))]
    public void Lives_a_while_and_goes(string name)
    {
        var played = new PlayedGame();
        var game = played.Host;
        var navigation = game.Services.Get<ISceneNavigationService>();
        // Counted after the game has opened, so its own children of the root aren't taken for
        // leftovers of the scene.
        var before = game.Scene.Root.Children.Count;
        Assert.True(game.Run(() => navigation.LoadScene(new(name, LoadMode.AdditiveChild))).IsOk);
        game.Run(seconds: .2);
        game.Run(() => navigation.UnloadScene(name));
        Assert.Equal(before, game.Scene.Root.Children.Count);
        Assert.Empty(game.Errors);
    }
}
