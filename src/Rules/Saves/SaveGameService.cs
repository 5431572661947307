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
    readonly UploadThrottle urgency;
    readonly SaveQueue queue;
    readonly BlockedSaveReporter? skipped;
    readonly SaveRateMonitor rate;
    readonly SynchronizationContext? frames = SynchronizationContext.Current;
    readonly List<(long Counter, TaskCompletionSource Done)> waiting = [];
    TaskCompletionSource? next, nextRefusal;
    long offeredCounter;
    long? forcedCounter;
    bool isDue, isForced, isDiskRefusing;

    public SaveGameService(
        ILocalPlayerProvider localPlayerProvider, IProjectContextSignalBus signals, IDeviceNotificationsHelper reminders,
        SaveFileWriter writer, SaveBlockTracker blocks, ITimeProvider timeProvider, BlockedSaveReporter? skipped = null)
    {
        this.skipped = skipped;
        (this.localPlayerProvider, this.signals, this.reminders, this.writer, Blocks) = (localPlayerProvider, signals, reminders, writer, blocks);
        (urgency, rate) = (new(timeProvider), new(timeProvider));
        queue = new(writer.Write, (counter, refusal) => InFrame(() => OnTried(counter, refusal)));
    }

    public SaveBlockTracker Blocks { get; }

    /// The maximum time to wait if the disk doesn't respond.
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
            InFrame(SaveNow);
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
        var refused = (nextRefusal ??= new(TaskCreationOptions.RunContinuationsAsynchronously)).Task;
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
        if (!Blocks.IsSavingEnabled) skipped?.Note();
        if (!Blocks.IsSavingEnabled || !PlayerSaveData.IsSavedDataValid(save)) return;
        var snapshot = writer.Take(save);
        if (isForced) (forcedCounter, isForced) = (snapshot.savesCounter, false);      // earlier saves that still wait to be written don't count as forced
        if (next != null) waiting.Add((snapshot.savesCounter, next));
        next = null;
        queue.Put(snapshot);
        if (rate.IsExcessive()) VududuzLogger.LogError("Excessive saves detected!");
        if (frames == null) queue.Finish(LongestWait);           // without frames, the result could not be reported later
    }

    void OnTried(long counter, Exception? refusal)
    {
        if (refusal == null)
        {
            foreach (var (_, done) in waiting.Where(wait => wait.Counter <= counter)) done.SetResult();
            waiting.RemoveAll(wait => wait.Counter <= counter);
        }
        else
        {
            if (!isDiskRefusing) VududuzLogger.LogReportedException(refusal, nameof(SaveGameService));
            nextRefusal?.SetResult();
            nextRefusal = null;
        }
        if (isDiskRefusing != (refusal != null))
        {
            isDiskRefusing = !isDiskRefusing;
            signals.TryFire(new SavingTroubleSignal(refusal));
        }
        OfferToCloud(counter);
    }

    /// Uploads the save even if the disk has failed, since the cloud then has the only copy.
    void OfferToCloud(long counter)
    {
        if (counter == offeredCounter || localPlayerProvider.LocalPlayer?.savedData is not { } save) return;
        var hasForced = forcedCounter <= counter;
        var isUrgent = urgency.IsDue(save, hasForced);
        if (hasForced) forcedCounter = null;
        offeredCounter = counter;
        signals.TryFire(new RequestCloudSaveSignal(save, isUrgent));
    }

    /// Runs the action on the main thread after the current frame.
    void InFrame(Action work)
    {
        if (frames == null) work();
        else frames.Post(_ => work(), null);
    }
}
