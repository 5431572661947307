using System.Reflection;
using Backend;
using Backend.Local;
using Backend.Store;
using Engine;
using Engine.Platform;
using Game.Arena;
using Game.Cloud;
using Game.Empire;
using Game.Empire.Production;
using Game.GuildBosses;
using Game.Guilds.Joining;
using Game.Identity;
using Game.Installers;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Saves.Files;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using MemoryPack;
using Microsoft.Extensions.Configuration;
using Server;
using Tests.Cloud;
using Tests.Infrastructure;
using Tests.Saves;

namespace Tests.Years;

/// A computer with the whole game except for its graphics, and the real online world. Both continue after restarts, on a clock that only the simulation moves.
sealed class Manor : IDisposable
{
    static readonly InstallerSet installers = new(typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly);

    /// Those of a server for several players.
    static readonly UserLimits limits = new ConfigurationBuilder().AddJsonFile(Path.Combine(AppContext.BaseDirectory, "appsettings.json")).Build()
        .GetRequiredSection(nameof(Limits)).Get<Limits>()!.OfUser;

    const int PatientFrames = 30;                                // the online world answers within fewer frames
    const int QuickFrames = 5;                                   // what isn't finished by then waits for the disk
    const int LongestWaitMs = 60_000;                            // other threads can be slow on a busy machine
    const int LongestFrameMs = 100;                              // a longer frame means that this thread was waiting, too

    readonly BackendStore store;
    /// Not shared with other games, since saves contain some of its objects, which are changed.
    readonly GameStaticDataContainer content = GameContentLoader.Load();
    readonly MemoryDisk disk = new();
    readonly SettingsStore settings;
    readonly DefaultGameRandom dice;
    readonly Witness witness;
    HeadlessHost host = null!;
    Container? projectContainer;
    World? world;

    /// <param name="kept">The folder of a stored simulation that is continued.</param>
    /// <param name="grown">Alternatively, a disk whose files are copied.</param>
    public Manor(int seed, DateTime now, Witness witness, string? kept = null, FakeDisk? grown = null)
    {
        (dice, this.witness) = (new(seed), witness);
        Clock.Now = now;
        (settings, store) = (new(copyOf: PlaceOf(kept, "settings.json")), BackendStoreFactory.InMemory(PlaceOf(kept, "world.db")));
        foreach (var path in grown?.Names ?? []) disk.Files[path] = grown!.Read(path);
        if (PlaceOf(kept, "saves") is not { } saves) store.Write("secrets/seeds", $"{seed:X64}");          // the seeds from which the server derives random results
        else
            foreach (var file in Directory.GetFiles(saves)) disk.Files[Path.Combine(VududuzAndroidUtils.FilesDirPath, Path.GetFileName(file))] = File.ReadAllBytes(file);
    }

    Storeroom Storeroom => field ??= new(witness);
    public FixedClock Clock { get; } = new();
    public Player Player => (Player)Get<ILocalPlayerProvider>().LocalPlayer!;
    public PlayerData Data => Player.data;

    public bool IsOpen { get; private set; }

    /// The services of the kingdom, which include those of the game.
    public Container Kingdom { get; private set; } = null!;

    public T Get<T>() where T : class => Kingdom.Get<T>();

    /// Services of a screen are created on demand.
    public T Make<T>() where T : class => Kingdom.TryGet<T>() ?? Kingdom.Create<T>();

    /// Starts the game up to the open kingdom.
    public SaveLoadResult Start()
    {
        using var here = Enter();
        host = new();
        host.Scene.Loop.Failed += error => witness.Report("A frame has failed", error.ToString());
        projectContainer = new("Project", host.Services);
        using var located = ProjectServicesLocator.Replace(projectContainer);
        var start = Finish(host.Scene.Loop.Begin(Open)).GetAwaiter().GetResult();
        IsOpen = true;
        disk.SavesPass.Reset();
        return start;
    }

    /// Closes the game and waits for the disk. Returns mistakes in the written save.
    public IReadOnlyList<string> Close()
    {
        using var here = Enter();
        Frames(3);
        IsOpen = false;
        disk.SavesPass.Set();
        for (var times = 0; times < 2; times++) Do(() => Get<ISaveGameService>().AppGoingToBackgroundSave());     // the first call also updates quests for the reminders
        AwaitDisk();
        List<string> faults = [.. FindLost().Select(part => $"the save has lost what was played: {part}"), .. Storeroom.Close()];
        Kingdom.Dispose();
        projectContainer!.Dispose();
        (projectContainer, world) = (null, null);
        return faults;
    }

    /// Stores the simulation in a new folder. Only while the game is closed.
    public void Keep(string folder)
    {
        var saves = Directory.CreateDirectory(PlaceOf(folder, "saves")!).FullName;
        foreach (var (path, bytes) in disk.Files) File.WriteAllBytes(Path.Combine(saves, Path.GetFileName(path)), bytes);
        settings.CopyTo(PlaceOf(folder, "settings.json")!);
        store.CopyTo(PlaceOf(folder, "world.db")!);
    }

    static string? PlaceOf(string? folder, string name) => folder == null ? null : Path.Combine(folder, name);

    /// The parts of the written save that differ from those in memory.
    IEnumerable<string> FindLost()
    {
        var read = SaveCodec.Decode(SaveFile!);
        return Differing(Player.savedData!, read).Concat(Differing(Data, read.playerData));
    }

    static IEnumerable<string> Differing<T>(T played, T read) => typeof(T).GetMembers(BindingFlags.Instance | BindingFlags.Public)
        .Where(member => member.IsDefined(typeof(MemoryPackOrderAttribute)) && ValueOf(member, played) is not PlayerData)
        .Where(member => !Encode(member, played).SequenceEqual(Encode(member, read))).Select(member => member.Name);

    static byte[] Encode(MemberInfo member, object? record) =>
        MemoryPackSerializer.Serialize(member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType, ValueOf(member, record));

    static object? ValueOf(MemberInfo member, object? record) => member is FieldInfo field ? field.GetValue(record) : ((PropertyInfo)member).GetValue(record);

    byte[]? SaveFile => disk.Files.GetValueOrDefault(Path.Combine(VududuzAndroidUtils.FilesDirPath, SaveFileStore.PLAYER_DATA_FILE_NAME));

    public void Do(Action action) => Run(() =>
    {
        action();
        return Task.CompletedTask;
    });

    public void Run(Func<Task> deed)
    {
        using var here = Enter();
        Finish(host.Scene.Loop.Begin(deed)).GetAwaiter().GetResult();
    }

    public T Run<T>(Func<Task<T>> deed)
    {
        using var here = Enter();
        return Finish(host.Scene.Loop.Begin(deed)).GetAwaiter().GetResult();
    }

    /// Each frame lasts a third of a second.
    public void Frames(int count)
    {
        using var here = Enter();
        for (; count > 0; count--) Step();
    }

    /// Moves the clock, and simulates the online players.
    public void Pass(TimeSpan time)
    {
        Clock.Now += time;
        Frames(4);
        Do(world!.SimulatePlayers);
    }

    public void Dispose()
    {
        if (IsOpen) Close();
        store.Dispose();
    }

    async Task<SaveLoadResult> Open()
    {
        var game = projectContainer!;
        game.BindMethod<ICloud>(_ => new LocalCloud(world = new(store, game), host.Scene.Loop, () => game.Get<ISaveOwners>().GetProtectedOwnerUids().LastOrDefault(), limits));
        game.BindInstance<IDisk>(disk);
        game.BindInstance(installers);
        game.BindAll<InstantBattles>();
        game.BindAll<TrainingLock>();
        game.BindAll<PatientAudience>();
        installers.Open(game);

        var (data, backend) = (game.Get<IGameDataManager>(), game.Get<IFirebaseManager>());
        data.Load();
        await host.Scene.Loop.Until(() => backend.Status >= FirebaseStates.WaitingForAuthChoice);
        if (!backend.IsAuthenticated) backend.AuthenticateAnonymously();
        await host.Scene.Loop.Until(() => data.DidFinishLoading);

        var flow = game.Get<GameFlow>();
        var start = flow.Init();
        if (start is not (SaveLoadResult.New or SaveLoadResult.Continued)) throw new InvalidOperationException($"The game doesn't start: {start}");
        game.Get<IMutableLocalPlayerProvider>().TriggerReady();
        if (start == SaveLoadResult.New)
        {
            flow.StartInExploreZone();
            flow.SetInitialParty(GameFlow.InitialParty);
        }
        Storeroom.Open((Player)game.Get<ILocalPlayerProvider>().LocalPlayer!);
        _ = game.Get<ArenaManager>().Init();                      // continues in the background
        var kingdom = new Container(IGameSceneManager.EMPIRE_SCENE, game);
        kingdom.BindInstance(Unseen.Create<IOfferScreenUIController>());
        kingdom.BindInstance(Unseen.Create<IGuildJoinDialogs>());
        kingdom.BindAll<GuildJoinHandler>();
        kingdom.BindAll<GuildBossChestOpener>();
        kingdom.BindAll<ArenaDefenseParty>();
        kingdom.BindAll<TowersArenaDefenseParty>();
        Kingdom = installers.Open(kingdom);
        foreach (var mine in Get<IEmpireManager>().Structures.OfType<IProducingStructureManager>()) mine.OnShowRewardNeeded += HearOfMine;
        foreach (var made in Get<EmpireProductionManager>().TakeOfflineSummary()?.rewardsToCollect ?? []) HearOfMine(made);
        return start;
    }

    /// The game shows the kingdom's production, but doesn't report it.
    void HearOfMine(PlayerReward made)
    {
        witness.Count(made.IsItem ? $"{made.itemType}" : "Gold", isSpent: false, "Kingdom", made.amount);
        if (made.IsItem) witness.Give(made.itemType, made.amount);
    }

    T Finish<T>(T task) where T : Task
    {
        var (waited, lastSeen) = (0L, Environment.TickCount64);
        for (var frame = 0; !task.IsCompleted; frame++)
        {
            var now = Environment.TickCount64;
            (waited, lastSeen) = (waited + Math.Min(now - lastSeen, LongestFrameMs), now);
            Step();
            if (!task.IsCompleted && frame >= QuickFrames) AwaitDisk();
            if (frame > PatientFrames) Thread.Sleep(0);           // gives other threads time
            if (waited > LongestWaitMs) throw new TimeoutException("It doesn't end.");
        }
        return task;
    }

    void Step() => host.Scene.Loop.Step(1 / 3f);

    /// Saves only finish here. Otherwise the result of the simulation would depend on other threads.
    void AwaitDisk()
    {
        if (projectContainer?.TryGet<ISaveGameService>() is not { IsAllWritten: false } saves) return;
        disk.SavesPass.Set();
        while (!saves.IsAllWritten) Thread.Sleep(0);
        if (IsOpen) disk.SavesPass.Reset();
    }

    /// Uses this game's clock, random numbers, texts and tables until the result is disposed.
    public IDisposable Enter()
    {
        var scopes = new SubscriptionSet();
        scopes.To(() => { }, DeviceSettings.Replace(settings).Dispose);
        scopes.To(() => { }, GameClock.Replace(Clock).Dispose);
        scopes.To(() => { }, DataLoader.Replace(content).Dispose);
        scopes.To(() => { }, GameRandom.ScopedOverride(dice).Dispose);
        scopes.To(() => { }, BugsnagWrapper.Replace(witness).Dispose);
        if (projectContainer != null) scopes.To(() => { }, ProjectServicesLocator.Replace(projectContainer).Dispose);
        return scopes;
    }
}
