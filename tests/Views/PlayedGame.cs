using Backend.Local;
using Engine;
using Engine.Drawing;
using Engine.Particles;
using Engine.Platform;
using Game.Installers;
using Game.Players;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Game.Shell.Navigation;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using Tests.Saves;

namespace Tests;

/// The whole game without a window. It has its own disk, settings, clock and random numbers, independent of the machine and of other tests.
public sealed class PlayedGame
{
    const long RoomForPictures = 500_000_000;
    static ProcessWideSpriteCache? drawn = new(RoomForPictures);

    readonly ISceneNavigationService navigation;
    readonly ILoadingProgressOverlay overlay;
    readonly SettingsStore settings = new();
    readonly MovingClock clock = new();
    readonly IGameStaticDataContainer content;

    public PlayedGame() : this(Stage.MinAspect) { }

    /// For measurements: each game draws its own pictures from now on, instead of sharing them.
    public static void DrawAlone() => drawn = null;

    /// The services in `bindings` replace those of the game.
    internal PlayedGame(float aspect, IDisk? disk = null, Action<Container>? bindings = null, IGameStaticDataContainer? content = null)
    {
        this.content = content ?? RealContent.Tables;
        Host = new(aspect);
        Host.Scene.Pictures.Shared = drawn;
        Host.Scene.Loop.Input += MoveClock;
        Enter();
        Host.Services.BindInstance(disk ?? new FakeDisk());
        bindings?.Invoke(Host.Services);
        if (!Host.Services.Has<ICloud>()) Host.Services.BindCloudInMemory(Host.Scene.Loop);
        Host.Run(() => Task.FromResult(GameInstallers.Open(Host.Services)));    // within a frame, since saves would otherwise continue on the test runner's threads
        (navigation, overlay) = (Host.Services.Get<ISceneNavigationService>(), Host.Services.Get<ILoadingProgressOverlay>());
    }

    /// Makes this game's frame loop the synchronisation context, so that tasks of the test continue in its frames. Set on each access, since the test runner
    /// replaces it between constructor and test.
    public HeadlessHost Host
    {
        get
        {
            SynchronizationContext.SetSynchronizationContext(field.Scene.Loop);
            return field;
        }
    }

    public IScreensStackManager Stack => Host.Services.Get<IScreensStackManager>();

    /// The player from the save. Without one, a new player without heroes.
    public IPlayer Player => Host.Services.Get<ILocalPlayerProvider>().LocalPlayer ?? Begin();

    /// The kingdom's services. The kingdom opens when they are first requested.
    public Container Kingdom
    {
        get
        {
            _ = Host;
            return field ??= OpenKingdom();
        }
        private set;
    }

    /// Makes static services use this game until the calling test ends. Not needed in the test that has created it.
    public void Enter()
    {
        ProjectServicesLocator.Replace(Host.Services);
        DataLoader.Replace(content);
        DeviceSettings.Replace(settings);
        GameClock.Replace(clock);
        GameRandom.ScopedOverride(3);
        ParticleRandom.Seed(3);
    }

    /// Moves the clock forwards or backwards, like a machine that was asleep.
    public void Pass(TimeSpan time)
    {
        clock.Ahead += time;
        Host.Run(seconds: .1);
    }

    /// For example in another language or window size.
    public void ReopenKingdom() => Kingdom = OpenKingdom();

    public void Show<TPayload>(TPayload payload) => Open(() => Kingdom.Get<IUIController<TPayload>>().Show(payload));

    public void Open(Func<Task> screen)
    {
        Host.Run(screen);
        Host.Run(seconds: .1);
    }

    public void Click(float x, float y)
    {
        Host.Click(x, y);
        do Host.Run(seconds: .05); while (navigation.IsLoadingInProgress());
    }

    public T? Shown<T>() where T : Component => Host.Scene.Root.GetAll<T>(includeInactive: false).SingleOrDefault();

    public void SavePicture(string name, float pixelsPerUnit = 1.5f)
    {
        Host.Run(seconds: .3);
        using var picture = Host.Picture(pixelsPerUnit);
        Picture.Save(picture, name);
    }

    /// Frames during loading aren't counted, since their number depends on the machine.
    void MoveClock()
    {
        if (overlay is not null && !overlay.IsDisplaying() && !navigation.IsLoadingInProgress()) clock.Ahead += TimeSpan.FromSeconds(Host.Scene.Loop.UnscaledDelta);
    }

    Container OpenKingdom()
    {
        _ = Player;
        return Host.Run(() => Host.Services.Get<IGameSceneManager>().LoadKingdomScene(forceReloadScene: true))!;
    }

    IPlayer Begin()
    {
        Host.Services.Get<GameFlow>().Init();
        Host.Services.Get<IMutableLocalPlayerProvider>().TriggerReady();
        return Host.Services.Get<ILocalPlayerProvider>().LocalPlayer!;
    }

    /// Starts at noon of an ordinary day, and continues with each frame.
    sealed class MovingClock : ITimeProvider
    {
        public TimeSpan Ahead { get; set; }
        public DateTime Now => new DateTime(2026, 5, 4, 12, 0, 0) + Ahead;
        public DateTime Today => Now.Date;
    }
}
