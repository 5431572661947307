/*
 * Brings up the connection to the backend and publishes its progress as a state. Initialize
 * subscribes to connection changes and then starts the dependency check, which attempts one repair
 * if necessary and ends in BecomeAvailable or Fail. Success starts the remote config fetch, moves
 * on to WaitingForAuthChoice and subscribes to sign-in changes. The state itself is kept in the
 * shared FirebaseStateProvider, and assigning Status is what tells the listeners.
 */
using Game.Analytics;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Players;
using Infrastructure.Cloud;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Mapping;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Infrastructure.Diagnostics.CustomGameLogManager;
using static Infrastructure.Diagnostics.VududuzStatisticsCollector;

namespace Game.Cloud;

public sealed partial class FirebaseManager(
    ICloud cloud, FirebaseStateProvider state, IInternetConnectionManager connection, IBackendServices backend, FirebaseRemoteConfigManager remoteConfig,
    IFirebaseStorageManager storage, LoginWaitDiagnostics diagnostics, ILocalPlayerProvider players, IFrameScheduler frameScheduler,
    Lazy<SaveOwnerRecorder> owners, Lazy<CloudAccountLinker> linker, Lazy<LoginPayloadBuilder> loginData, Lazy<IModelMapper> mapper,
        AnalyticsLogWriter? logWriter = null)
    : SignalListenerBase, IFirebaseManager
{
    public event Action<FirebaseStates, string?>? OnFirebaseStateUpdated;

    public DependencyStatus? FirebaseDependencyStatus { get; private set; }
    public Exception? FirebaseInitExecption { get; private set; }
    public string DependencyCheckStep { get; private set; } = "NotStarted";
    public bool WasCheckDelayed { get; private set; }
    public IFirebaseRemoteConfigManager RemoteConfigManager => remoteConfig;
    public IFirebaseStorageManager StorageManager => storage;

    public string? ImpersonateId
    {
        get => backend.ImpersonateId;
        set => backend.ImpersonateId = value;
    }

    /// <summary>
    /// Assigning the current value again does nothing, so listeners hear only of real changes. The
    /// new value is stored before the event is raised, so a handler that reads Status already sees
    /// it.
    /// </summary>
    public FirebaseStates Status
    {
        get => state.State;
        private set
        {
            if (state.State == value) return;
            AddToStartupLog($"FBS={value}");
            FirebaseStats.latestState = state.State = value;
            OnFirebaseStateUpdated?.Invoke(value, UserId);
        }
    }

    public override void Initialize()
    {
        AddToStartupLog("Firebase-Awake");
        listening.To(() => connection.OnInternetConnectionChanged += OnConnectionChanged, () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        listening.To(() => FirebaseStats.isDBReady = () => IsDBReady, () => FirebaseStats.isDBReady = () => false);
        CheckDependencies().Forget();
    }

    /// Notes that the check whether the online services are available is taking too long. The state isn't changed if the check has just succeeded.
    public void FlagCheckDependenciesDelayed()
    {
        // The running check isn't cancelled: if it succeeds later, BecomeAvailable replaces the
        // delayed state with WaitingForAuthChoice, while this flag stays set.
        WasCheckDelayed = true;
        if (!state.IsDependencyCheckOk) Status = FirebaseStates.CheckDependenciesDelayed;
    }

    async Task CheckDependencies()
    {
        AddToStartupLog("Firebase-CheckDependencies1");
        Status = FirebaseStates.CheckDependencies;
        AddToStartupLog("Firebase-CheckDependencies2");
        try
        {
            await Check("Check", "Firebase-CheckDependencies-Status");
            if (FirebaseDependencyStatus != DependencyStatus.Available)
            {
                // Keeps the result of the first check in the step's name, because the second check
                // overwrites FirebaseDependencyStatus. If the repair throws, the step still shows
                // where it stopped.
                DependencyCheckStep = $"Fix({FirebaseDependencyStatus})";
                await cloud.FixDependencies();
                await Check("CheckAfterFix", "Firebase-CheckDependencies-Status-After-Fix");
            }
            // Means that the steps have run to their end, not that they succeeded: the status may
            // still be something other than Available here.
            DependencyCheckStep = "Done";
            AddToStartupLog("Firebase-CheckDependencies3");
            if (FirebaseDependencyStatus == DependencyStatus.Available) BecomeAvailable();
            else Fail("Firebase dependencies fix failed");
        }
        catch (Exception e)
        {
            // Stored before Fail raises the state event, so that listeners can read the cause. The
            // breadcrumbs also come first, since Fail overwrites Status with Error. Exceptions
            // from BecomeAvailable, including those of state listeners, end up here too.
            FirebaseInitExecption = e;
            BugsnagWrapper.Breadcrumb($"Last firebase status: {Status}");
            BugsnagWrapper.BreadcrumbException($"Dependency status: {FirebaseDependencyStatus}", e);
            Fail($"Exception while resolving Firebase dependencies: {e.Message}");
        }
    }

    async Task Check(string step, string breadcrumb)
    {
        DependencyCheckStep = step;
        FirebaseStats.dependencyStatus = FirebaseDependencyStatus = await cloud.CheckDependencies();
        BugsnagWrapper.Breadcrumb($"{breadcrumb}: {FirebaseDependencyStatus}");
    }

    void BecomeAvailable()
    {
        AddToStartupLog("Firebase-CheckDependenciesOK");
        // Must be set before Status changes: from here on FlagCheckDependenciesDelayed leaves the
        // state alone and OnConnectionChanged no longer returns early.
        FirebaseStats.dependencyCheckOk = state.IsDependencyCheckOk = true;
        logWriter?.OnFirebaseAnalyticsReady();
        remoteConfig.Fetch().Forget();
        Status = FirebaseStates.WaitingForAuthChoice;
        listening.To(() => cloud.Auth.StateChanged += OnAuthStateChanged, () => cloud.Auth.StateChanged -= OnAuthStateChanged);
        // Called directly as well, to handle a sign-in state that was reached before the
        // subscription.
        OnAuthStateChanged();
        if (didSignUpFail) AuthenticateAnonymously();             // the player has chosen to sign up before the dependency check was finished
    }

    void Fail(string report)
    {
        VududuzLogger.LogReportedError(report);
        Status = FirebaseStates.Error;
    }

    void OnConnectionChanged()
    {
        // A connection that returns before the check has passed can be ignored, because
        // BecomeAvailable performs the same two steps itself.
        if (!state.IsDependencyCheckOk || !connection.IsConnectedToInternet) return;
        OnAuthStateChanged();
        if (didSignUpFail) AuthenticateAnonymously();             // the player has already chosen to sign up, so he isn't asked again
    }

    void ConfigurePerformanceReporting(string myUserId) => remoteConfig.ApplyWhenFetched(values =>
    {
        var setting = values.ReportPerformanceSettings;
        // Ids are compared whole and with their case: "u1,u2" switches reporting on for u1 but not
        // for u10. Without a match, anything but "on" switches it off.
        var isOn = setting.Equals("on", StringComparison.OrdinalIgnoreCase) || setting.Split(',').Contains(myUserId);
        Performance.reporterState = isOn ? ReporterState.CollectAndReport : ReporterState.Off;
    });
}
