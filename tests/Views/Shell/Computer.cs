using Backend;
using Backend.Local;
using Backend.Store;
using Engine;
using Game.CloudSaves;
using Game.Explore;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Saves.Files;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Shell.Start;
using Game.Support;
using Game.Tutorials.Timelines;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Wiring;
using Tests.Cloud;
using Tests.Explore;
using Tests.Saves;

namespace Tests.Shell;

/// A computer on which the game can be restarted, from the scene after the splash screen. Disk, sign-in and online world remain.
sealed class Computer : IDisposable
{
    readonly BackendStore store = BackendStoreFactory.InMemory();
    StartedGame? run;

    public FakeDisk Disk { get; set; } = new();

    /// The user who was signed in when the last run ended.
    public string? RememberedUser { get; set; }
    public Dictionary<string, string> RemoteValues { get; } = [];
    public bool IsOffline { get; set; }

    /// The backend answers only when this task has ended.
    public Task BackendAwake { get; set; } = Task.CompletedTask;

    /// The connection to the online world. Each run has a new one.
    public Line Line { get; private set; } = null!;

    public PlayedGame Game => run!.Game;
    public LocalCloud Cloud { get; private set; } = null!;
    public IPlayer? Player => Get<ILocalPlayerProvider>().LocalPlayer;
    public string MainFile => Disk.Names.Single(name => name.EndsWith(SaveFileStore.PLAYER_DATA_FILE_NAME));
    public bool IsAtHome => Get<Scenes>().Main?.Name == IGameSceneManager.EMPIRE_SCENE && !Get<ILoadingProgressOverlay>().IsDisplaying();

    public T Get<T>() where T : class => run!.Get<T>();

    /// Starts the game. Without a prologue, a new game begins on the first road.
    public PlayedGame Start(Action<Container>? bindings = null, bool hasPrologue = false) => Open(new(InitScene.Name, LoadMode.Additive), bindings, hasPrologue);

    /// Starts only this scene instead of the game, as the program does for developers.
    public PlayedGame StartOnly(string scene, Action<Container>? bindings = null) => Open(new(scene, LoadMode.Single), bindings, hasPrologue: true);

    PlayedGame Open(LoadSceneArgs scene, Action<Container>? bindings, bool hasPrologue)
    {
        run = new(disk: Disk, bindings: services =>
        {
            if (RememberedUser is not null) DeviceSettings.Store.SetString(ISaveOwners.LastUserSetting, RememberedUser);
            services.BindMethod<ICloud>(OpenCloud);
            if (!hasPrologue) services.BindInstance<IPrologue>(new NoPrologue());
            services.BindInstance(new SupportContactConfig { Address = "help@thornvale.example" });
            bindings?.Invoke(services);
        });
        Game.Host.Run(() => Get<ISceneNavigationService>().LoadScene(scene));
        return Game;
    }

    public IPlayer AwaitHome()
    {
        Game.Until(() => IsAtHome, "be at home");
        return Player!;
    }

    /// Goes from the first road to the kingdom, as if all errands there were completed.
    public IPlayer GoHome()
    {
        Game.AwaitLand();
        Player!.data.shouldRunExploreExperience = false;
        Game.Open(() => Get<IExploreOrchestrator>().EndExplore());
        Get<IPlayerSideQuestManager>().RestartProgression(SideQuestType.ExploreTemplate);
        Game.Tap("Skip").Settled();                               // a dialog about the first errand at home
        return AwaitHome();
    }

    /// Starts a new game, which ends with this amount of gold.
    public void PlayFirstDay(int gold, Action? then = null)
    {
        Start().Tap("I agree").Tap("New game");
        AwaitHome().data.gold = gold;
        then?.Invoke();
        Close();
    }

    /// Closes the game like its window.
    public void Close()
    {
        var loop = Game.Host.Scene.Loop;
        loop.Begin(() =>
        {
            Get<Application>().End();
            loop.FinishPosted();
            Get<CloudUploader>().UploadLastSave();
            loop.FinishPosted();
            return Task.CompletedTask;
        });
        Kill();
    }

    /// Ends the game like a power failure. Only writes that have already begun are completed.
    public void Kill()
    {
        RememberedUser = DeviceSettings.Store.Has(ISaveOwners.LastUserSetting) ? GameFlow.userIdFromPrefs : null;
        run!.LetDiskFinish();
        Cloud.Dispose();
        run.Dispose();
        run = null;
    }

    /// The save on the disk, as the next start would load it.
    public PlayerSaveData? ReadSave() => Get<IDataFileLoader>().Load(out var save) ? save : null;

    public void Dispose()
    {
        run?.Dispose();
        store.Dispose();
    }

    ICloud OpenCloud(Container projectContainer)
    {
        var world = new World(store, projectContainer);
        foreach (var (key, value) in RemoteValues) world.RemoteValues[key] = value;
        Cloud = new(world, Line = new(projectContainer.Get<FrameLoop>()), () => projectContainer.Get<ISaveOwners>().GetProtectedOwnerUids().LastOrDefault());
        if (IsOffline) Cloud.Reachability = NetworkReachability.NotReachable;
        return new SleepyCloud(Cloud, BackendAwake);
    }

    sealed class NoPrologue : IPrologue
    {
        public Task Play() => Task.CompletedTask;
    }

    sealed class SleepyCloud(ICloud cloud, Task uptime) : ICloud
    {
        public ICloudAuth Auth => cloud.Auth;
        public ICallableFunctions Functions => cloud.Functions;
        public IRealtimeDatabase Database => cloud.Database;
        public IObjectStorage Storage => cloud.Storage;
        public IRemoteConfig RemoteConfig => cloud.RemoteConfig;
        public IPushMessaging Messaging => cloud.Messaging;
        public IPlayerAccount Platform => cloud.Platform;
        public NetworkReachability Reachability => cloud.Reachability;

        public event Action? ReachabilityChanged
        {
            add => cloud.ReachabilityChanged += value;
            remove => cloud.ReachabilityChanged -= value;
        }

        public Task FixDependencies() => cloud.FixDependencies();
        public Task<bool> CanReach(string address) => cloud.CanReach(address);

        public async Task<DependencyStatus> CheckDependencies()
        {
            await uptime;
            return await cloud.CheckDependencies();
        }
    }
}
