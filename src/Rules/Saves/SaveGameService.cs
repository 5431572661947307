using Game.CloudSaves;
using Game.Notifications;
using Game.Players;
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Saves;

public sealed class SaveGameService : ISaveGameService, IDisposable
{
    readonly ILocalPlayerProvider localPlayerProvider;
    readonly IProjectContextSignalBus signals;
    readonly IDeviceNotificationsHelper reminders;
    readonly SaveFileWriter writer;
    readonly UploadThrottle throttle;
    readonly SaveQueue queue;
    readonly BlockedSaveReporter? blockedSaves;
    readonly SaveRateMonitor rate;
    readonly SynchronizationContext? synchronizationContext = SynchronizationContext.Current;
    readonly List<(long Counter, TaskCompletionSource Done)> waiting = [];
    TaskCompletionSource? next, nextFailure;
    long offeredCounter;
    long? forcedCounter;
    bool isDue, isForced, isDiskRefusing;

    public SaveGameService(
        ILocalPlayerProvider localPlayerProvider, IProjectContextSignalBus signals, IDeviceNotificationsHelper reminders,
        SaveFileWriter writer, SaveBlockReasonTracker blocks, ITimeProvider timeProvider, BlockedSaveReporter? blockedSaves = null)
    {
        this.blockedSaves = blockedSaves;
        (this.localPlayerProvider, this.signals, this.reminders, this.writer, Blocks) = (localPlayerProvider, signals, reminders, writer, blocks);
        (throttle, rate) = (new(timeProvider), new(timeProvider));
        queue = new(writer.Write, (counter, exception) => RunOnMainThread(() => OnWriteFinished(counter, exception)));
    }

    public SaveBlockReasonTracker Blocks { get; }

    /// The maximum time to wait for saves to be written if the disk doesn't respond.
    public TimeSpan LongestWait { get; init; } = TimeSpan.FromSeconds(3);

    public bool IsAllWritten => queue.IsEmpty;

    public void Save(bool forceCloudSave = false)
    {
        if (localPlayerProvider.LocalPlayer is null) localPlayerProvider.RunWhenLocalPlayerReady(_ => Save(forceCloudSave));
        else
        {
            isForced |= forceCloudSave;
            if (isDue) return;
            isDue = true;
            RunOnMainThread(SaveNow);
        }
    }

    public Task SaveDurably(bool forceCloudSave = false)
    {
        next ??= new(TaskCreationOptions.RunContinuationsAsynchronously);
        var done = next.Task;
        Save(forceCloudSave);
        return done;
    }

    public async Task<bool> TrySaveDurably(bool forceCloudSave = false)
    {
        var refused = (nextFailure ??= new(TaskCreationOptions.RunContinuationsAsynchronously)).Task;
        var written = SaveDurably(forceCloudSave);
        if (Blocks.IsSavingEnabled) await Task.WhenAny(written, refused, Task.Delay(LongestWait));
        return written.IsCompleted;
    }

    public Task<bool> WhenWritten() => isDue || !queue.IsEmpty ? TrySaveDurably() : Task.FromResult(true);

    /// Saves when the game goes to the background, and updates the notification that invites the player to return. Does nothing if no game has started.
    public void AppGoingToBackgroundSave()
    {
        if (localPlayerProvider.LocalPlayer?.savedData is { } save && !PlayerSaveData.IsSavedDataValid(save)) return;
        Save(forceCloudSave: true);
        SaveNow();
        if (!queue.Finish(LongestWait)) VududuzLogger.LogReportedError("The disk has not taken the last save.");
        reminders.UpdatePlayerGeneralNotification();
    }

    public void Dispose() => queue.Dispose();

    void SaveNow()
    {
        if (!isDue || localPlayerProvider.LocalPlayer?.savedData is not { } save) return;
        isDue = false;
        if (!Blocks.IsSavingEnabled) blockedSaves?.OnSaveSkipped();
        if (!Blocks.IsSavingEnabled || !PlayerSaveData.IsSavedDataValid(save)) return;
        var snapshot = writer.TakeSnapshot(save);
        if (isForced) (forcedCounter, isForced) = (snapshot.savesCounter, false);      // earlier saves that still wait to be written don't count as forced
        if (next != null) waiting.Add((snapshot.savesCounter, next));
        next = null;
        queue.Put(snapshot);
        if (rate.IsExcessive()) VududuzLogger.LogError("Excessive saves detected!");
        if (synchronizationContext == null) queue.Finish(LongestWait);           // without frames, the result could not be reported later
    }

    void OnWriteFinished(long counter, Exception? exception)
    {
        if (exception == null)
        {
            foreach (var (_, done) in waiting.Where(wait => wait.Counter <= counter)) done.SetResult();
            waiting.RemoveAll(wait => wait.Counter <= counter);
        }
        else
        {
            if (!isDiskRefusing) VududuzLogger.LogReportedException(exception, nameof(SaveGameService));
            nextFailure?.SetResult();
            nextFailure = null;
        }
        if (isDiskRefusing != (exception != null))
        {
            isDiskRefusing = !isDiskRefusing;
            signals.TryFire(new SavingTroubleSignal(exception));
        }
        RequestUpload(counter);
    }

    /// Requests the upload of the latest save to the cloud. Also if it couldn't be written to the disk, since the cloud then has the only copy. `counter` is
    /// the number of the save; each save is only requested once.
    void RequestUpload(long counter)
    {
        if (counter == offeredCounter || localPlayerProvider.LocalPlayer?.savedData is not { } save) return;
        var hasForced = forcedCounter <= counter;
        var isUrgent = throttle.IsDue(save, hasForced);
        if (hasForced) forcedCounter = null;
        offeredCounter = counter;
        signals.TryFire(new RequestCloudSaveSignal(save, isUrgent));
    }

    /// Runs the action on the main thread after the current frame.
    void RunOnMainThread(Action work)
    {
        if (synchronizationContext == null) work();
        else synchronizationContext.Post(_ => work(), null);
    }
}
