using Game.Analytics;
using Game.Cloud;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.CloudSaves.CloudUploadSkipReason;
using static Game.Wording.GameConsts.System;

namespace Game.CloudSaves;

/// Uploads saves, one at a time. Also checks regularly whether another device has uploaded a save. Waiting times are measured in frame time, which doesn't
/// depend on the system clock. They end early when the computer wakes up or the window gets the focus.
public sealed partial class CloudUploader(
    IFirebaseStorageManager storage, IFirebaseStateProvider state, IInternetConnectionManager connection, IDataFileSaver saver, SaveBlockReasonTracker blocks,
    ILocalPlayerProvider players, IProjectContextSignalBus signals, IAnalyticsManager analytics, ITimeProvider clock, IFrameScheduler frameScheduler,
    IUpdateManager<IManagedUpdatable> updates, Application application, IReadOnlyList<ICloudUploadBlocker> blockers) : SignalListenerBase, IManagedUpdatable
{
    const string TIME_SINCE_LAST_SUCCESSFUL_CLOUD_SAVE = "TimeSinceLastSuccessfulCloudSave";

    static readonly TimeSpan shortestSleep = TimeSpan.FromSeconds(30);

    readonly CloudSaveRequestTracker requests = new();
    double lastUpload = double.NegativeInfinity, lastCheck = double.NegativeInfinity;
    TimeSpan lastUptime;
    Operation? running;

    /// When a save from this device was last uploaded. Null if never.
    public static DateTime? LastUpload
        => PlayerPrefsHelper.GetLong(TIME_SINCE_LAST_SUCCESSFUL_CLOUD_SAVE) is var time and not 0 ? time.localTimeFromTimestamp() : null;

    /// The time since the system was started. Unlike frame time, it includes sleep.
    public Func<TimeSpan> Uptime { get; set; } = () => DeviceInfo.Uptime;

    /// False until the local save has been compared with the cloud save at the start of the game. Nothing is uploaded before.
    public bool IsOpen { get; set; }
    /// False while it is unclear to which account the save belongs. It is neither uploaded nor compared then.
    public bool IsEnabled { get; private set; } = true;
    public bool IsBusy => running != null;

    public override void Initialize()
    {
        listening.To<RequestCloudSaveSignal>(signals, OnRequest);
        listening.To<ToggleCloudSaveUploadSignal>(signals, toggle => IsEnabled = toggle.isEnabled);
        listening.To<RequestMultiDeviceCheckSignal>(signals, _ => CheckMultiDeviceChanges());
        listening.To(() => connection.OnInternetConnectionChanged += OnConnectionChanged, () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        listening.To(() => application.FocusChanged += OnFocusChanged, () => application.FocusChanged -= OnFocusChanged);
        lastUptime = Uptime();
        listening.To(() => updates.Register(this), () => updates.Unregister(this));
    }

    public void OnManagedUpdate()
    {
        var uptime = Uptime();
        if (uptime - lastUptime > shortestSleep) lastCheck = lastUpload = double.NegativeInfinity;
        lastUptime = uptime;
        var reason = GetCloudUploadSkipReason();
        Observe(reason == None ? Start() : reason);
    }

    public void CheckMultiDeviceChanges()
    {
        lastCheck = double.NegativeInfinity;
        OnManagedUpdate();
    }

    /// Uploads a pending save. Called after the last frame, when the game is closed.
    public void UploadLastSave()
    {
        if (requests.HasPendingRequest && GetCloudUploadSkipReason() is RestartRequested or CompletionUIShowing && !IsBusy && GetSkipReason() == None) Start();
    }

    void OnRequest(RequestCloudSaveSignal request)
    {
        if (!IsOpen) CustomGameLogManager.AddToStartupLog("GameData-Save before");
        else if (PlayerSaveData.IsSavedDataValid(request.savedData)) requests.Request(request.forceCloudSave);
    }

    void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) CheckMultiDeviceChanges();
    }

    void OnConnectionChanged()
    {
        if (connection.IsConnectedToInternet) CheckMultiDeviceChanges();
    }

    CloudUploadSkipReason GetCloudUploadSkipReason()
    {
        if (!IsEnabled) return UploadDisabled;
        if (!IsOpen || !blocks.IsSavingEnabled) return SavingDisabled;
        if (application.IsQuitting) return RestartRequested;
        for (var i = 0; i < blockers.Count; i++)
            if (blockers[i].IsShowing) return CompletionUIShowing;

        var now = frameScheduler.UnscaledTime;
        if (!requests.HasPendingRequest && now - lastCheck <= SYSTEM_CLOUD_MULTI_DEVICE_CHECK_INTERVAL) return MultiDeviceIntervalNotElapsed;
        if (requests is { HasPendingRequest: true, HasPendingForcedRequest: false } && now - lastUpload <= SYSTEM_CLOUD_SAVE_INTERVAL)
            return IntervalNotElapsed;
        return IsBusy ? UploadInProgress : GetSkipReason();
    }

    CloudUploadSkipReason GetSkipReason() =>
        !connection.IsConnectedToInternet ? NoInternet : state.State != FirebaseStates.Ready
            ? FirebaseNotReady : players.LocalPlayer == null ? NoLocalPlayer : None;

    /// Starts an upload of the save to the cloud. Returns None if it was started, otherwise the reason why not. The save is read from memory, not from the
    /// disk, so that its content, metadata and counter match.
    CloudUploadSkipReason Start()
    {
        if (storage.IsUploadPaused()) return IntervalNotElapsed;
        var copy = requests.HasPendingRequest ? saver.TryGetUploadSnapshot() : null;
        if ((requests.HasPendingRequest ? copy?.summary : saver.LatestSummary) is not { } summary) return NoUploadSnapshot;
        running = new(frameScheduler.UnscaledTime, IsCheck: copy == null, summary.savesCounter);
        Run(copy?.bytes, summary, requests.BeginUpload()).Forget();
        return None;
    }

    async Task Run(byte[]? bytes, SaveSummary summary, int covered)
    {
        var hasSucceeded = false;
        try { hasSucceeded = await storage.UploadSaveFile(bytes, summary.ToMetaData(), shouldOnlyCheckMultiDevice: bytes == null); }
        finally { (running, lastStage, lastSucceeded) = (null, storage.CurrentSaveUploadStage, hasSucceeded); }
        if (!hasSucceeded) return;

        lastCheck = frameScheduler.UnscaledTime;
        BugsnagWrapper.Breadcrumb(bytes == null ? "Multi-device check done" : "Cloud save done");
        if (bytes == null) return;
        lastUpload = lastCheck;
        requests.CompleteUpload(covered);
        PlayerPrefsHelper.SetLong(TIME_SINCE_LAST_SUCCESSFUL_CLOUD_SAVE, clock.Now.toRoundedTimestamp());
        signals.TryFire(new CloudSaveSuccessSignal());
    }

    sealed record Operation(double StartedAt, bool IsCheck, long SavesCounter);
}
