/*
 * Checks which screens are loaded ahead of use, in which order, and when that stops. One test
 * gives a ScenesPreloader fake screens and fake heroes, which write into one shared list as they
 * are called; the words in it are the result. The other opens the kingdom and compares the loaded
 * scenes with the memory of the machine.
 */
using Game.Avatars;
using Game.Explore;
using Game.Heroes.Army;
using Game.PartySelection;
using Game.Players;
using Game.Screens.Cache;
using Game.Shell;
using Game.Shell.Loading;
using Game.Shell.Navigation;
using Game.World;
using Infrastructure.Device;
using Xunit;

namespace Tests.Screens;

public class PreloadTests
{
    readonly PlayedGame game = new();
    /// <summary>
    /// The order of the words is the order of the calls. xUnit creates the class anew for each
    /// case, so none are left over from another.
    /// </summary>
    readonly List<string> told = [];

    /// Capitals have a weight of 2, the others of 1, and the limit is 3. s is allowed on devices with little memory, n nowhere. x fails to load, and m uses up
    /// the memory.
    [Theory]
    [InlineData("A B c", 8000, "A c heroes")]
    [InlineData("a n b", 8000, "a b heroes")]
    [InlineData("a s", 4096, "s heroes")]
    [InlineData("a s", 4097, "a s heroes")]
    [InlineData("a s", 3000, "heroes")]
    [InlineData("x A b", 8000, "x A b heroes")]
    [InlineData("a m b", 8000, "a m unloaded heroes")]
    [InlineData("a b", 8000, "heroes", true)]
    public void Screens_are_loaded_as_far_as_there_is_room(string screens, int memory, string expected, bool beginsAbroad = false)
    {
        var (player, services, weights) = (game.PlayerAtHome(), game.Kingdom, new Dictionary<string, float> { ["A"] = 2, ["B"] = 2 });
        player.data.shouldLoadIntoExplore = beginsAbroad;
        var handler = services.Get<ILowMemoryHandler>();
        Screen[] list = [.. screens.Split(' ').Select(name => new Screen(name, told, game.Host.Application))];
        // Needed by the case "a m b": the critical memory pressure raised by m reaches a through
        // this list, and its UnloadIfUnused writes "unloaded".
        handler.PreloadableScreens.Add(list[0]);
        var preloader = new ScenesPreloader(list, services.Get<ILoadingProgressOverlay>(), handler, new Heroes(told), services.Get<IExploreSceneIntroLoader>(),
            services.Get<ILocalPlayerProvider>(), new ScreenWeightDatabase { Weights = weights, Tiers = [new(1, Cap: 3, TtlMinutes: 5)] }, new(() => services.Get<SimulatedPartyFactory>()), game.Host.Scene.Loop)
        { MemorySizeMb = memory };
        game.Open(preloader.Preload);
        // In "x A b", the failed x uses up no room: A takes 2 and b 1, which is just 3. If x
        // counted, b would make it 4 and be left out.
        Assert.Equal((expected, false), (string.Join(' ', told), handler.IsPaused));
    }

    [Fact]
    public void The_kingdom_opens_with_its_screens_waiting_unseen()
    {
        var scenes = game.Kingdom.Get<ISceneNavigationService>();
        // Between the two limits, for example with 5000, the heroes are loaded and the party
        // selection isn't. With exactly 4096, neither is.
        Assert.Equal(Memory.Megabytes > 4096, scenes.IsSceneLoaded(HeroesScene.Name));
        Assert.Equal(Memory.Megabytes > 6143, scenes.IsSceneLoaded(PartySelectionScene.Name));      // the last one: on large machines, all are loaded
        Assert.True(game.Stack.IsEmpty && !game.Kingdom.Get<ILoadingProgressOverlay>().IsDisplaying());
        Assert.Empty(game.Host.Errors);
    }

    sealed record Screen(string SceneName, List<string> Told, Application Application) : IPreloadableScreen
    {
        public bool IsPreloadAllowed => SceneName != "n";
        public bool IsPreloadAllowedOnLowMemoryDevice => SceneName == "s";

        public Task Preload(Action<float>? progressCallback)
        {
            Told.Add(SceneName);
            if (SceneName == "m") Application.SetMemoryPressure(MemoryPressureLevel.Critical);
            // The exception leaves the call itself and not a failed task, since the method isn't
            // async. The name has been written by then, so the attempt still shows.
            return SceneName == "x" ? throw new InvalidOperationException("Broken on purpose") : Task.CompletedTask;
        }

        public Task UnloadIfUnused(bool force)
        {
            Told.Add("unloaded");
            return Task.CompletedTask;
        }
    }

    /// <summary>
    /// Only PreloadHeroes writes. Each case expects its word at the end, so the heroes follow the
    /// screens and come even if no screen is loaded.
    /// </summary>
    sealed class Heroes(List<string> told) : IHeroesPreloader
    {
        public float ReserveProgress => .1f;

        public Task PreloadHeroes()
        {
            told.Add("heroes");
            return Task.CompletedTask;
        }

        public Task PreloadTutorialHeroes() => Task.CompletedTask;
        public Task SpawnAndDeactivate(int baseId) => Task.CompletedTask;
        public void DespawnAll() { }
    }
}
