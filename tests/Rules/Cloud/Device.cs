/*
 * Runs the game on a simulated computer, step by step and under the control of a test. SwitchOn
 * replaces the frame loop, clock and services, and Open and Load then bring the game up, while
 * disk, settings and analytics outlive each run. Work from a test goes through Begin and then
 * continues in Frames, and both call Enter, which points the game's static access points at this
 * device for that time. That lets several devices share one process and one sky. Finish joins the
 * two by running frames until a task ends.
 */
using System.Diagnostics;
using Backend.Local;
using Engine;
using Engine.Platform;
using Game.Cloud;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Game.Saves.Files;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Network;
using Tests.Analytics;
using Tests.Network;
using Tests.Saves;

namespace Tests.Cloud;

/// A computer with its own disk and settings, on which the game can be started and killed. Frames only run when the test asks for them.
sealed partial class Device(Sky sky, bool isWhole) : IPlatformAccountPrompt
{
    public const int FirstHero = 18;

    /// <summary>
    /// Real time, unlike the seconds of Pass, as an answer over the network doesn't depend on
    /// frames.
    /// </summary>
    static readonly TimeSpan longestAnswer = TimeSpan.FromSeconds(60);

    /// <summary>
    /// Null while the device is off, which also ends the loop in Frames.
    /// </summary>
    Container? services;
    FrameLoop loop = new();
    ServerClock? clock;
    Task? starting;

    public MemoryDisk Disk { get; } = new();
    public SettingsStore Settings { get; } = new();
    public HeardAnalytics Analytics { get; } = new();
    /// The account name that the player enters.
    public string? Name { get; set; }
    public string? Password { get; set; } = "open sesame";
    public bool WantsNewKingdom { get; set; } = true;
    /// The text keys of all dialogs that have requested a restart in this run, or "update".
    public List<string> LastWords { get; } = [];
    public ConflictResolutionArgs? Conflict { get; private set; }
    public CloudSyncStateChangedArgs? LinkState { get; private set; }
    public Line Line { get; private set; } = null!;
    /// Null if the device uses the network.
    public LocalCloud Cloud { get; private set; } = null!;
    public RemoteCloud? Remote { get; private set; }
    /// The device's own clock. Null if it uses the server's.
    public SetClock? Clock { get; set; }

    public bool IsRunning => services != null;
    public bool IsStarting => starting is { IsCompleted: false };
    public bool IsOnline { get; private set; } = true;
    public IFirebaseManager Backend => Get<IFirebaseManager>();
    public string UserId => Backend.UserId!;
    public IPlayer? Player => services?.Get<ILocalPlayerProvider>().LocalPlayer;
    public PlayerData Data => Player!.data;
    public string SavePath => $"UserSaveFiles/{UserId}/data.sdm";
    /// <summary>
    /// Null if there is no such file. Setting it goes past MemoryDisk.Write, so neither a full disk
    /// nor held saves get in the way.
    /// </summary>
    public byte[]? SaveFile
    {
        get => Disk.Files.GetValueOrDefault(SaveFilePath);
        set => Disk.Files[SaveFilePath] = value!;
    }

    static string SaveFilePath => Path.Combine(VududuzAndroidUtils.FilesDirPath, SaveFileStore.PLAYER_DATA_FILE_NAME);
    /// <summary>
    /// Reads the store of the sky directly, without the device's connection. The path contains the
    /// user id, so the game must be running and have a user.
    /// </summary>
    public PlayerSaveData? InCloud => sky.World.Store.ReadObject(SavePath) is { } bytes ? SaveCodec.Decode(bytes) : null;

    public T Get<T>() where T : class => services!.Get<T>();

    /// Starts the game until it is playable or has failed. Without a user, the device signs in with `Name`, if it has one.
    public Device Start()
    {
        SwitchOn();
        Finish(starting!);
        return Pass();
    }

    /// <summary>
    /// Only begins the start, and frames must follow to complete it. Without loading, the services
    /// are there but nobody signs in and no player is set.
    /// </summary>
    public void SwitchOn(bool shouldLoad = true)
    {
        Kill();
        var host = isWhole ? new HeadlessHost() : null;
        (loop, clock, Conflict) = (host?.Scene.Loop ?? new(), Clock?.Start(Disk), null);
        LastWords.Clear();
        // An error within a frame reaches the test this way instead of being lost in the loop.
        loop.Failed += error => throw new InvalidOperationException("A frame has failed.", error);
        starting = Begin(() =>
        {
            Open(host?.Services);
            return shouldLoad ? Load() : Task.CompletedTask;
        });
    }

    /// Closes the game like its window, after which no frames run.
    public Device Close() => Do(() =>
    {
        // The forced save comes before the upload, so that the upload can include it. No later
        // frame will run what has been posted, so that is done here, also while the remote cloud
        // finishes.
        Get<Application>().End();
        Get<ISaveGameService>().AppGoingToBackgroundSave();
        Get<CloudUploader>().UploadLastSave();
        loop.FinishPosted();
        Remote?.Finish(longestAnswer, () => loop.FinishPosted());
    });

    /// <summary>
    /// Ends the run without a last save. What is on the disk stays for the next start, and killing
    /// a device that is off does no harm to it.
    /// </summary>
    public void Kill()
    {
        services?.Dispose();
        Remote?.Dispose();
        (services, starting) = (null, null);
    }

    public Device Play(int xp = 1, bool isUrgent = true) => Do(() =>
    {
        Data.playerXp += xp;
        Get<ISaveGameService>().Save(isUrgent);
    });

    /// <summary>
    /// The name is set before the click because the click can lead to Pick, which answers with it.
    /// </summary>
    public Device Connect(string? name, bool maySwitch = false)
    {
        Name = name;
        return Do(() => Get<ICloudConnectionViewModel>().HandleClick(false, maySwitch));
    }

    /// <summary>
    /// A device that is off only remembers the state, and Open hands it to the new cloud. A running
    /// one also begins a check, whose result needs further frames.
    /// </summary>
    public Device GoOnline(bool isOnline)
    {
        IsOnline = isOnline;
        return !IsRunning ? this : Do(() =>
        {
            Cloud.Reachability = Reachability;
            _ = Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true);
        });
    }

    /// Checks for newer saves, as when the player returns to the window.
    public Device Look() => Do(Get<IGameDataManager>().CheckMultiDeviceChanges);

    /// <summary>
    /// Rounds up to whole frames: 10 seconds are 30 frames, and half a second is 2.
    /// </summary>
    public Device Pass(double seconds = 10) => Frames((int)Math.Ceiling(seconds * 3));

    /// Each frame lasts a third of a second.
    public Device Frames(int count)
    {
        using var scope = Enter();
        // Stops early if a frame has killed the device. A whole game writes its saves on another
        // thread, so each of its frames waits until they are written. Otherwise the result would
        // depend on the speed of that thread.
        for (var i = 0; i < count && services != null; i++)
        {
            Settle();
            loop.Step(1 / 3f);
            while (isWhole && !Get<ISaveGameService>().IsAllWritten) Thread.Sleep(1);
        }
        // Throws the error of a failed start itself, so that the test doesn't fail later for a
        // less obvious reason.
        if (starting is { IsFaulted: true }) starting.GetAwaiter().GetResult();
        return this;
    }

    public T Run<T>(Func<Task<T>> work) => Finish(Begin(work)).Result;

    public void Run(Func<Task> work) => Finish(Begin(work));

    /// <summary>
    /// The scope covers the work only up to its first wait. What follows runs in frames, which
    /// enter the scope again.
    /// </summary>
    public T Begin<T>(Func<T> work) where T : Task
    {
        using var scope = Enter();
        return loop.Begin(work);
    }

    /// <summary>
    /// Runs no frame, so a test that expects answers from the cloud has to call Pass afterwards.
    /// </summary>
    public Device Do(Action work)
    {
        Begin(() =>
        {
            work();
            return Task.CompletedTask;
        });
        return this;
    }

    Task<string?> IPlatformAccountPrompt.Pick(IReadOnlyList<string> knownNames) => Task.FromResult(Name);
    /// <summary>
    /// The same password would be wrong again, so the second question gets null instead of
    /// repeating forever.
    /// </summary>
    Task<string?> IPlatformAccountPrompt.AskForPassword(string name, bool wasWrong) => Task.FromResult(wasWrong ? null : Password);
    Task<bool> IPlatformAccountPrompt.AskForNewKingdom(string name) => Task.FromResult(WantsNewKingdom);

    NetworkReachability Reachability => IsOnline ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;

    /// Waits for the network, since frames take no real time here.
    void Settle()
    {
        for (var waited = Stopwatch.StartNew(); Remote is { IsIdle: false } && waited.Elapsed < longestAnswer;)
        {
            loop.FinishPosted();
            Thread.Sleep(1);
        }
        // The remote cloud may have posted its last answer just before it became idle, after the
        // loop above had run the posted work.
        if (Remote != null) loop.FinishPosted();
    }

    /// <summary>
    /// Allows 3 * 600 = 1800 frames, which are ten minutes of game time. If the device is killed
    /// meanwhile, the frames do nothing but still count, so this ends too.
    /// </summary>
    T Finish<T>(T task) where T : Task
    {
        for (var frame = 0; !task.IsCompleted; frame++)
        {
            Frames(frame < 3 * 600 ? 1 : throw new TimeoutException("It doesn't end within ten minutes."));
            if (frame > 3) Thread.Sleep(1);                       // gives other threads time, since frames take no real time here
        }
        task.GetAwaiter().GetResult();
        return task;
    }

    void Open(Container? engine)
    {
        var projectContainer = services = new("Project", engine);
        Line = new(loop);
        // The owner is looked up at each call, since the services that know it don't exist yet.
        // The remote cloud can still ask after a kill and then gets null.
        if (sky.Server is { } server) Remote = new(server.Address, Disk, VududuzAndroidUtils.FilesDirPath, Line, () => services is null ? null : ISaveOwners.LastOf(services), clock);
        else Cloud = new(sky.World, Line, () => projectContainer.Get<ISaveOwners>().GetProtectedOwnerUids().LastOrDefault()) { Reachability = Reachability };
        projectContainer.BindMethod<ICloud>(_ => Remote ?? (ICloud)Cloud);
        projectContainer.BindInstance<IPlatformAccountPrompt>(this);
        if (isWhole) InstallAll(projectContainer);
        else InstallFew(projectContainer);
        // Enter ran before these services existed and couldn't set the locator, so the start needs
        // it replaced here.
        using (ProjectServicesLocator.Replace(projectContainer)) projectContainer.Start();

        // Load stops before it creates a player if any of these words have arrived.
        Get<IProjectContextSignalBus>().Subscribe<CloudRestartRequiredSignal>(signal => LastWords.Add(signal.textKey));
        Get<IProjectContextSignalBus>().Subscribe<CloudSaveTooNewSignal>(_ => LastWords.Add("update"));
        Get<IGameDataManager>().OnBlocked += () => LastWords.Add("update");
        Get<ICloudConnectionViewModel>().OnConflictResolutionRequired += conflict => Conflict = conflict;
        Get<ICloudConnectionViewModel>().OnRefreshRequired += state => LinkState = state;
    }

    async Task Load()
    {
        var gameData = Get<IGameDataManager>();
        gameData.Load();
        // Before this, the backend can't tell whether it still has a user from the last run.
        await loop.Until(() => Backend.Status >= FirebaseStates.WaitingForAuthChoice);
        if (!Backend.IsAuthenticated && Name != null)
        {
            // Cleared so that the wait below ends with a state from this click, not with one from
            // an earlier run.
            LinkState = null;
            Get<ICloudConnectionViewModel>().HandleClick(false, true);
            await loop.Until(() => LinkState != null && !Get<CloudConflictManager>().IsConflictOpen);
        }
        else if (!Backend.IsAuthenticated && !Get<IRestoredSaveGuard>().IsGuardingSignIn) Backend.AuthenticateAnonymously();
        // A sign-in that was refused, or is held back by the guard, leaves the device running
        // without a player.
        if (!Backend.IsAuthenticated && (Name != null || Get<IRestoredSaveGuard>().IsGuardingSignIn)) return;
        await loop.Until(() => gameData.DidFinishLoading);

        // A new kingdom begins only if neither the disk nor the cloud has a save. If the cloud has
        // one that wasn't loaded, the save stays null and the start ends below.
        if (!Get<IDataFileLoader>().Load(out var save) && Backend.StorageManager.Status != FileStatus.HasFile)
            save = new() { playerData = new([new(FirstHero, 1, 1, 0)], sky.Clock) { name = isWhole ? "" : "Somebody", nameChanges = isWhole ? 0 : 1 } };
        if (save == null || LastWords.Count > 0) return;

        Get<IMutableSavedDataProvider>().Set(save);
        Get<IMutableLocalPlayerProvider>().Set(isWhole ? Get<IPlayerFactory>().Create(save) : Owner.Of(save));
        // Saving is allowed only once the player is set, and must be allowed before the first save
        // below, which would otherwise do nothing.
        Get<SaveBlockReasonTracker>().Lift(SaveBlockReason.Starting);
        Get<IMutableLocalPlayerProvider>().TriggerReady();
        Get<ISaveGameService>().Save();
        if (isWhole) _ = Get<ArenaManager>().Init();
    }

    SubscriptionSet Enter()
    {
        var scopes = new SubscriptionSet();
        // The replacement happens while the arguments are evaluated, so the first action has
        // nothing left to do. The second one restores the previous value when the set is disposed.
        scopes.To(() => { }, DeviceSettings.Replace(Settings).Dispose);
        scopes.To(() => { }, GameClock.Replace(clock ?? (ITimeProvider)sky.Clock).Dispose);
        scopes.To(() => { }, DataLoader.Replace(RealContent.Tables).Dispose);
        if (services != null) scopes.To(() => { }, ProjectServicesLocator.Replace(services).Dispose);
        return scopes;
    }
}
