/*
 * Tests the scene navigation with two tiny scenes, Inn and Mill, which are found through the
 * SceneBuilder attributes in this assembly. The constructor connects the service to a real loading
 * overlay and writes its events to told, a minus marking an unloaded scene, so that tests can
 * compare their order. Load runs one request on the game's loop to its end and returns either the
 * scene's container or an error.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Shell.Loading;
using Game.Shell.Navigation;
using Infrastructure.Values;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Shell;

public class NavigationTests
{
    readonly HeadlessHost game = new();
    readonly LoadingOverlayVisuals overlay;
    readonly SceneNavigationService navigation;
    readonly List<string> told = [];

    public NavigationTests()
    {
        overlay = new TemplateInstantiator<LoadingOverlayVisuals>(LoadingScreenScene.Build).Create(game.Scene.Root);
        var scenes = new Scenes(game.Scene, new(typeof(NavigationTests).Assembly), new());
        navigation = new(scenes, game.Scene.Loop, game.Touches, overlay);
        // Handlers are called before IsSceneLoaded says true for the scene. If that order changed,
        // "too early" would appear in told.
        navigation.OnSceneLoaded += (name, _) => told.Add($"{name}{(navigation.IsSceneLoaded(name) ? " too early" : "")}");
        navigation.OnSceneUnloaded += name => told.Add($"-{name}");
    }

    [Fact]
    public void Scenes_come_one_after_the_other_and_each_only_once()
    {
        // ToArray makes all three requests before the loop runs, so they have to queue. The second
        // Inn gets the container of the first instead of a new scene.
        var requests = new[] { "Inn", "Mill", "Inn" }.Select(name => navigation.LoadScene(new(name, LoadMode.Additive))).ToArray();
        Assert.True(game.Touches.IsLocked);
        var loaded = game.Run(() => Task.WhenAll(requests));
        Assert.Equal(["Inn", "Mill"], told);
        Assert.Same(loaded[0].Value, loaded[2].Value);
        Assert.False(game.Touches.IsLocked);
    }

    [Fact]
    public void A_single_one_takes_the_place_of_all_others()
    {
        Load(new("Inn", LoadMode.Additive));
        Assert.Equal("Inn", navigation.GetMainSceneName());
        var first = Load(new("Mill", LoadMode.Single)).Value;
        Assert.Same(first, Load(new("Mill", LoadMode.Single)).Value);
        // Single keeps a scene that is already alone, so only SingleReload adds the last "-Mill"
        // and "Mill" to told.
        Assert.NotSame(first, Load(new("Mill", LoadMode.SingleReload)).Value);
        Assert.Equal(["Inn", "-Inn", "Mill", "-Mill", "Mill"], told);
        Assert.Equal("Mill", navigation.GetMainSceneName());
    }

    [Fact]
    public void A_child_needs_one_of_its_parents()
    {
        LoadSceneArgs room = new("Inn", LoadMode.AdditiveChild, allowedParentScenes: ["Mill"]);
        // Naming Mill as a parent is not enough: the same request fails until Mill is loaded, and
        // then Mill's container becomes the parent.
        Assert.Equal(LoadSceneErrorCode.NotAllowedParentScene, Load(room).Error.errorCode);
        var mill = Load(new("Mill", LoadMode.Additive)).Value;
        Assert.Same(mill, Load(room).Value.Parent);
    }

    [Fact]
    public void What_fails_leaves_the_way_free()
    {
        overlay.PushTaskToWaitFor(Task.FromResult(false));
        Assert.Equal(LoadSceneErrorCode.LoadingTasksFailed, Load(new("Inn", LoadMode.Additive, loadingScreenMode: LoadingScreenMode.ProgressAutoHide)).Error.errorCode);
        // A failed loading task makes the result an error but does not undo the load.
        Assert.True(navigation.IsSceneLoaded("Inn"));
        overlay.StopLoading();
        Assert.Equal(LoadSceneErrorCode.SceneFailed, Load(new("Nowhere", LoadMode.Additive, loadingScreenMode: LoadingScreenMode.ProgressManualHide)).Error.errorCode);
        Assert.True(Load(new("Mill", LoadMode.Additive)).IsOk);
        Assert.False(game.Touches.IsLocked || navigation.IsLoadingInProgress());
    }

    [Fact]
    public void A_scene_takes_its_place_behind_the_loading_screen()
    {
        var wasHidden = false;
        navigation.OnSceneLoaded += (_, _) => wasHidden = overlay.IsDisplaying();
        Load(new("Inn", LoadMode.Additive, loadingScreenMode: LoadingScreenMode.ProgressManualHide));
        Assert.True(wasHidden);
    }

    [Fact]
    public void Progress_ends_where_it_is_told_to()
    {
        var progress = new List<float>();
        Load(new("Inn", LoadMode.Additive, sceneProgressChangedCallback: (_, _, part) => progress.Add(part), maxProgress: .5f));
        // Order returns a sorted copy, so equality means that the progress never falls. Its last
        // value is maxProgress, not 1.
        Assert.Equal(progress.Order(), progress);
        Assert.Equal(.5f, progress[^1]);
    }

    Result<Container, LoadSceneError> Load(LoadSceneArgs args) => game.Run(() => navigation.LoadScene(args));

    [SceneBuilder("Inn")]
    public static Component BuildInn(SceneObject root) => root.Add(new Place());

    [SceneBuilder("Mill")]
    public static Component BuildMill(SceneObject root) => root.Add(new Place());

    class Place : Component;
}
