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

/// The whole game without a window, on a device of its own: no disk, setting, date or die is the machine's or another test's.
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

    /// For whoever measures: each game draws its pictures itself, as a player's does.
    public static void DrawAlone() => drawn = null;

    /// Services that a test brings come before the game's own.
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
        Host.Run(() => Task.FromResult(GameInstallers.Open(Host.Services)));    // in a frame, or saves would go on on the test runner's threads
        (navigation, overlay) = (Host.Services.Get<ISceneNavigationService>(), Host.Services.Get<ILoadingProgressOverlay>());
    }

    /// What the test itself sets going goes on in the frames, not beside them: the runner, which would wait for its end on threads of its own, comes in between the constructor of a class and its test.
    public HeadlessHost Host
    {
        get
        {
            SynchronizationContext.SetSynchronizationContext(field.Scene.Loop);
            return field;
        }
    }

    public IScreensStackManager Stack => Host.Services.Get<IScreensStackManager>();

    /// A new one without heroes, unless there is a save.
    public IPlayer Player => Host.Services.Get<ILocalPlayerProvider>().LocalPlayer ?? Begin();

    /// The services of the kingdom, which opens when it is first asked for.
    public Container Kingdom
    {
        get
        {
            _ = Host;
            return field ??= OpenKingdom();
        }
        private set;
    }

    /// Until the calling test ends, static code finds this game. The test that has made it is in it already.
    public void Enter()
    {
        ProjectServicesLocator.Replace(Host.Services);
        DataLoader.Replace(content);
        DeviceSettings.Replace(settings);
        GameClock.Replace(clock);
        GameRandom.ScopedOverride(3);
        ParticleRandom.Seed(3);
    }

    /// The clock jumps, as after a sleep of the machine; back too.
    public void Pass(TimeSpan time)
    {
        clock.Ahead += time;
        Host.Run(seconds: .1);
    }

    /// In another language or size.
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

    /// How many frames pass while the game loads is up to the machine: they don't count.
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

    /// Begins at noon of an ordinary day, and goes on with the frames.
    sealed class MovingClock : ITimeProvider
    {
        public TimeSpan Ahead { get; set; }
        public DateTime Now => new DateTime(2026, 5, 4, 12, 0, 0) + Ahead;
        public DateTime Today => Now.Date;
    }
}
