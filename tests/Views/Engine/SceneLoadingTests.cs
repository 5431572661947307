/*
 * Loads small scenes through Scenes on a headless host and checks the order of their set-up, their
 * shared services, delayed activation, nested suspension and failed loads. The attributed builders
 * and the installer at the end supply the scenes Town and Shop, and Town writes down each step it
 * goes through. Loading goes on while the game runs, so the tests start a load, run the game
 * briefly and then look at the result.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Engine;

public class SceneLoadingTests
{
    readonly HeadlessHost game = new();
    readonly Scenes scenes;

    /// <summary>
    /// Both arguments name the assembly of these tests, where the scene builders and the installer
    /// below are declared.
    /// </summary>
    public SceneLoadingTests() => scenes = new(game.Scene, new(typeof(Town).Assembly), new(typeof(Town).Assembly));

    [Fact]
    public void Payload_then_services_then_hooks()
    {
        var town = Load("Town", new() { Bindings = services => services.BindInstance("payload") });
        var view = town.Services!.Get<Town>();
        // The installer already gets both the payload and the Town, yet its entry comes before the
        // injection, so the Town must be in the container before its Construct method is called.
        Assert.Equal("installed with payload, injected, created, enabled", string.Join(", ", view.Told));
        Assert.Same(town, scenes.Active);
    }

    [Fact]
    public void A_child_sees_the_services_of_its_parent_scene()
    {
        var town = Load("Town", new() { Bindings = services => services.BindInstance("payload") });
        var shop = Load("Shop", new() { Parent = town.Services });
        Assert.Same(town.Services!.Get<Town>(), shop.Services!.Get<Town>());
        scenes.Unload(shop);
        game.Run(seconds: .1);
        Assert.Same(town, scenes.Active);
        // Town itself is still loaded here, so the null shows that an unloaded Shop no longer
        // leads to its parent's services.
        Assert.Null(new SceneServiceLocator(scenes).TryLocate<Town>("Shop"));
    }

    [Fact]
    public void A_scene_that_is_held_back_leaves_the_others_alone()
    {
        var shop = Load("Shop");
        var load = scenes.Load("Shop", new() { IsSingle = true });
        load.MayActivate = false;
        game.Run(seconds: 1);
        // Progress is complete but the load isn't done, and the old shop lives on until activation
        // is allowed, although the new scene is to be the single one.
        Assert.True(load is { IsDone: false, Progress: 1 } && shop.Root.IsAlive);
        load.MayActivate = true;
        game.Run(seconds: .1);
        Assert.False(shop.Root.IsAlive);
        Assert.NotSame(shop, Assert.Single(scenes.All));
    }

    [Fact]
    public void A_scene_sleeps_until_all_above_it_are_gone()
    {
        var shop = Load("Shop");
        // Suspensions are counted: after two of them, the first Resume leaves the scene asleep and
        // the second wakes it.
        shop.Suspend();
        shop.Suspend();
        shop.Resume();
        Assert.False(shop.Root.IsActive);
        shop.Resume();
        Assert.True(shop.Root.IsActive);
    }

    [Theory, InlineData("Nowhere"), InlineData("Town")]      // an unknown scene, and one without its payload
    public void What_cannot_be_loaded_is_an_error(string name)
    {
        var load = scenes.Load(name);
        game.Run(seconds: .1);
        Assert.True(load.Done.IsFaulted);
        Assert.Empty(scenes.All);
    }

    /// <summary>
    /// Starts a load, gives it a tenth of a second of game time and insists on no errors before it
    /// takes the result. A test that expects a failure must call scenes.Load itself.
    /// </summary>
    Scene Load(string name, SceneLoadOptions? options = null)
    {
        var load = scenes.Load(name, options);
        game.Run(seconds: .1);
        Assert.Empty(game.Errors);
        return load.Done.Result;
    }

    [SceneBuilder("Town")]
    public static Town BuildTown(SceneObject root) => root.Add(new Town());

    [SceneBuilder("Shop")]
    public static Shop BuildShop(SceneObject root) => root.Add(new Shop());

    public class Shop : Component;

    class TownInstaller() : SceneInstaller("Town")
    {
        /// <summary>
        /// Needs a string in the container, which the tests bind as the payload.
        /// </summary>
        public override void Install(Container services) => services.Get<Town>().Told.Add($"installed with {services.Get<string>()}");
    }

    public class Town : Component
    {
        public List<string> Told { get; } = [];
        [Inject] public void Construct(string payload) => Told.Add("injected");
        protected override void OnCreate() => Told.Add("created");
        protected override void OnEnable() => Told.Add("enabled");
    }
}
