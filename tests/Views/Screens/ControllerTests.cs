/*
 * Drives a small controller for the rating scene through preloading, showing, closing and
 * unloading, and checks the screen stack, the loaded scenes and the locks after each step. Make
 * builds and initializes the controller with the services of a running game, and game.Open runs a
 * request on that game. The cache test stands apart: it needs no game, and feeds a
 * ScreenCacheManager from a short script with a fixed clock and a proxy for the navigation
 * service.
 */
using System.Reflection;
using Game.AppRating;
using Game.Languages;
using Game.Screens.Cache;
using Game.Screens.Controllers;
using Game.Shell;
using Game.Shell.Navigation;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Screens;

/// Tests for the life cycle of a screen, from the request until its scene is unloaded.
public class ControllerTests
{
    const string Rating = AskForRatingScene.Name, Languages = ChooseLanguageScene.Name;
    readonly PlayedGame game = new();

    bool IsLoaded(string scene) => game.Kingdom.Get<ISceneNavigationService>().IsSceneLoaded(scene);

    /// <summary>
    /// Two ways to fail: the first scene exists but has no AskForRatingPopup in it, the second
    /// doesn't exist at all.
    /// </summary>
    [Theory]
    [InlineData(Languages)]                                       // contains another view
    [InlineData("NoSuchScene")]
    public void A_screen_that_never_comes_gives_the_game_back(string scene)
    {
        var controller = Make(scene);
        game.Open(() => controller.Show(default));
        // A failed request has to release four things: the touch lock, the loading overlay, the
        // announcement of a coming screen and the stack. If one stayed, the player could do
        // nothing more.
        Assert.False(game.Host.Touches.IsLocked || game.Kingdom.Get<ILoadingOverlay>().IsLoading || game.Stack.IsScreenAboutToShow || !game.Stack.IsEmpty);
    }

    [Fact]
    public void Who_comes_while_it_is_loading_waits_for_the_same_scene()
    {
        var (controller, loads) = (Make(Rating), 0);
        game.Kingdom.Get<ISceneNavigationService>().OnSceneLoaded += (_, _) => loads++;
        // The three requests start before any of them is awaited, so the later ones meet a load
        // under way. One load and one screen on the stack show that they joined it.
        game.Open(() => Task.WhenAll(controller.Preload(), controller.Show(default), controller.Show(default)));
        Assert.Equal((1, 1, true), (loads, game.Stack.ScreenCount, controller.IsShowing));
    }

    [Fact]
    public void What_it_needs_is_loaded_first_and_nobody_waits_for_a_scene_without_controller()
    {
        // The missing scene stands last in the list: the preload must still come to its end, with
        // the language scene loaded and nothing shown.
        var controller = Make(Rating, needs: [Languages, "NoSuchScene"]);
        game.Open(() => controller.Preload());
        Assert.True(IsLoaded(Languages) && controller.IsUnused && game.Stack.IsEmpty);
    }

    /// <summary>
    /// With false, the scene outlasts the closing and goes when memory is freed; with true, closing
    /// alone unloads it.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void It_stays_while_it_is_shown_and_comes_back_after_it_has_gone(bool unloadsOnClose, bool staysClosed)
    {
        var (controller, memory) = (Make(Rating, unloadsOnClose), game.Kingdom.Get<ILowMemoryHandler>());
        game.Open(() => controller.Show(default));
        // Freeing memory must spare the scene of a screen that is open, which is why this is tried
        // before and after going back.
        game.Open(memory.FreeMemoryAsync);
        Assert.True(controller.IsShowing);
        game.Back();
        Assert.Equal(staysClosed, IsLoaded(Rating));
        game.Open(memory.FreeMemoryAsync);
        Assert.False(IsLoaded(Rating));
        // The controller has to notice that its scene is gone and load it again, instead of using
        // the old view.
        game.Open(() => controller.Show(default));
        Assert.True(controller.IsShowing);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void It_closes_when_all_are_asked_to()
    {
        var controller = Make(Rating);
        game.Open(() => controller.Show(default));
        game.Open(() =>
        {
            game.Kingdom.Get<IProjectContextSignalBus>().TryFireEmpty<CloseAllAdditiveUIControllersSignal>();
            return Task.CompletedTask;
        });
        Assert.True(game.Stack.IsEmpty);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_screen_that_opens_while_the_next_kingdom_loads_closes_before_its_scene_goes()
    {
        var (controller, wasOn) = (Make(Rating), false);
        // The scene is preloaded so that Show can put the screen on the stack at once; TopScreen
        // is read right after it, without waiting.
        game.Open(() => controller.Preload());
        game.Open(() =>
        {
            // The reload is started but not awaited yet, so the screen opens in the middle of it.
            // Its task is returned at the end, and game.Open waits for that.
            var reloading = game.Kingdom.Get<IGameSceneManager>().LoadKingdomScene(forceReloadScene: true);
            controller.Show(default).Forget();
            var screen = game.Stack.TopScreen!;
            // Remembers whether the screen was still on when it was told to close. If the scene
            // went first, this would stay false.
            screen.OnScreenClosingEvent += () => wasOn = screen.IsOn;
            return reloading;
        });
        Assert.True(wasOn && game.Stack.IsEmpty);
    }

    [Fact]
    public void A_screen_that_bars_all_others_outlives_its_scene()
    {
        var controller = Make(Rating);
        game.Open(() => controller.Show(default));
        game.Stack.TopScreen!.IsSystemModal = true;
        game.ReopenKingdom();
        Assert.True(game.Stack.TopScreen is { IsOn: true } && !IsLoaded(Rating));
    }

    /// Capitals are visible screens, small letters hidden ones, and a digit lets so many minutes pass. H has a weight of 3, the others of 1. The limits are a
    /// total of 4, and 8 minutes.
    [Theory]
    [InlineData("a b c d", ScreenEvictionReason.Hub, "")]
    [InlineData("a b c d e", ScreenEvictionReason.Hub, "a")]
    [InlineData("a b c d e A a", ScreenEvictionReason.Hub, "b")]
    [InlineData("a b c h", ScreenEvictionReason.LowMemory, "ab")]
    [InlineData("a 4 b 4 c", ScreenEvictionReason.Hub, "a")]
    [InlineData("a A 9", ScreenEvictionReason.Hub, "")]
    [InlineData("a 4 b", ScreenEvictionReason.PreBattle, "a")]
    [InlineData("a b c", ScreenEvictionReason.PreBattle, "a")]
    [InlineData("a B c", ScreenEvictionReason.Forced, "ac")]
    [InlineData("a 9", ScreenEvictionReason.None, "")]
    [InlineData("x a b c d", ScreenEvictionReason.Forced, "abcd")]    // x is already unloaded
    public void The_cache_gives_up_the_old_then_the_least_used(string script, ScreenEvictionReason reason, string expected)
    {
        // Time moves only by the digits of the script, so ages are exact: in "a 4 b 4 c", a is 8
        // minutes old at the end and goes, while b is 4 and stays.
        var clock = new FixedClock { Now = new(2026, 5, 4) };
        // In "a b c h" the weights are 1 + 1 + 1 + 3 = 6. Without a it is 5, without b it is 4,
        // which fits the cap, so c and h stay.
        var weights = new ScreenWeightDatabase { Weights = new Dictionary<string, float> { ["h"] = 3 }, Tiers = [new(1, 99, 99), new(2, Cap: 4, TtlMinutes: 8)] };
        var cache = new ScreenCacheManager(clock, weights, DispatchProxy.Create<ISceneNavigationService, AllButX>());
        foreach (var step in script.Split(' '))
            if (char.IsDigit(step[0])) clock.Now += TimeSpan.FromMinutes(int.Parse(step));
            else if (char.IsUpper(step[0])) cache.NotifyScreenShown(step.ToLowerInvariant());
            else cache.NotifyScreenHidden(step);
        cache.BeginEvictionPass(reason);
        // Asks in this fixed order, so the expected text lists who goes, not in which order they
        // were chosen.
        Assert.Equal(expected, string.Concat("abcdehx".Where(scene => cache.ShouldEvict($"{scene}"))));
        cache.EndEvictionPass();
        // The choice holds only between beginning and end of a pass; afterwards nothing may be
        // evicted on the strength of it.
        Assert.False(cache.ShouldEvict("a"));
    }

    /// <summary>
    /// Initialize has to run before the controller is used, so tests get their controllers from
    /// here and don't construct them directly.
    /// </summary>
    Controller Make(string scene, bool unloadsOnClose = false, string[]? needs = null)
    {
        var controller = new Controller(game.Kingdom.Get<UIControllerInjectedDependencies>(), scene, unloadsOnClose, needs ?? []);
        controller.Initialize();
        return controller;
    }

    /// <summary>
    /// The smallest controller that can be loaded: the two overrides hand through what the test
    /// asks for, the base class does the rest.
    /// </summary>
    sealed class Controller(UIControllerInjectedDependencies deps, string scene, bool unloadsOnClose, string[] needs)
        : AbstractUIController<AskForRatingPopup, VoidPayload>(deps, scene)
    {
        protected override bool UnloadOnClose => unloadsOnClose;
        protected override IReadOnlyList<string> DependenciesToPreload => needs;
    }

    /// A navigation service that only knows which scenes are loaded.
    public class AllButX : DispatchProxy
    {
        /// <summary>
        /// Whatever method is called, the answer is false if "x" is its single argument and true
        /// otherwise. A method that returns something other than a bool would fail on the cast.
        /// </summary>
        protected override object Invoke(MethodInfo? method, object?[]? args) => args is not ["x"];
    }
}
