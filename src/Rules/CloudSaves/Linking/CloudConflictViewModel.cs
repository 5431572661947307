using Game.Analytics;
using Game.Cloud;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.CloudSaves.Linking;

/// Applies the player's choice between two saves. The other one is kept as a backup, on this device or among the old versions in the cloud.
public sealed class CloudConflictViewModel(
    CloudConflictManager conflicts, IFirebaseManager backend, ICloudLinkProvider link,
    IDataFileSaver saver, Lazy<ISaveGameService> saves, ILocalPlayerProvider players,
    IProjectContextSignalBus signals, IAnalyticsManager analytics, ITimeProvider clock, IDeviceNotificationsHelper? reminders = null)
{
    /// The number that is added to the save counter of the save that the player keeps after a conflict between the local save and the cloud save, so that it
    /// counts as newer.
    public const int LeadOfAChoice = 1000;

    public bool IsOpen => conflicts.IsConflictOpen;

    public string AgeOf(PlayerSaveData save) => TimeFormatter.FormatTimeAgo(clock.Now - save.playerData.lastSaveTime.localTimeFromTimestamp());

    /// Applies the player's choice between the local save and the cloud save. False if the save couldn't be written; then nothing is changed. If the game is
    /// already running, it is restarted even if the local save was chosen, since the guild still belongs to the previous user.
    public async Task<bool> HandleConflictResolution(ConflictResolutionArgs conflict, bool useLocal)
    {
        if (!(useLocal ? KeepLocal(conflict) : TakeCloud(conflict))) return false;
        conflicts.NoteCloudSaveAsSeen();
        // the local save is uploaded later: the old cloud save must stay until then, or another device would take the account for empty
        var deletion = useLocal && players.LocalPlayer is not null ? conflicts.DiscardCloudData() : Task.CompletedTask;
        conflicts.IsConflictPostponed = false;
        Close();
        if (useLocal) saves.Value.Save(forceCloudSave: true);
        await deletion;
        if (!useLocal || players.LocalPlayer is not null) signals.TryFire(new CloudRestartRequiredSignal("Cloud.RestartRequired"));
        return true;
    }

    /// Cancels the choice between the local save and that of the account to which the player has just signed in. Returns to the previous user and leaves both
    /// saves unchanged. False on failure. If the user hasn't changed, the game continues, and the next start asks again.
    public async Task<bool> Cancel()
    {
        if (backend.UserId == GameFlow.userIdFromPrefs) conflicts.IsConflictPostponed = true;
        else if (!await backend.ReturnToPreviousUser()) return false;
        Close();
        link.AnnounceState();
        return true;
    }

    /// Keeps the local save. Its save counter is raised, so that it counts as newer than the copy on other devices. True if the save was written.
    bool KeepLocal(ConflictResolutionArgs conflict)
    {
        if (players.LocalPlayer?.savedData is not { } currentSave)
            return saver.StartFrom(WithHigherCounter(conflict.localSaveData), shouldUpdateVersionAndTimestamp: false);
        return saver.Save(WithHigherCounter(currentSave));

        PlayerSaveData WithHigherCounter(PlayerSaveData save)
        {
            save.savesCounter = Math.Max(save.savesCounter, conflict.cloudSaveData.savesCounter) + LeadOfAChoice;
            SaveOwnership.RemoveGuild(save.playerData);
            if (backend.UserId is { } owner) SaveOwnership.RecordSignIn(save.playerData.userIDsHistory, owner);
            return save;
        }
    }

    bool TakeCloud(ConflictResolutionArgs conflict)
    {
        var localTime = conflict.localSaveData.playerData.lastSaveTime;
        var cloudTime = conflict.cloudSaveData.playerData.lastSaveTime;
        if (players.LocalPlayer?.savedData is { } currentSave) saver.Save(currentSave);         // so that the backup includes the latest state of the game
        if (!saver.ReplaceBy(conflict.cloudSaveData)) return false;
        reminders?.ClearNotifications();
        analytics.ReportSaveFileReplaced(localTime, cloudTime, "User decided during conflict resolution");
        return true;
    }

    void Close()
    {
        conflicts.IsConflictOpen = false;
        if (!conflicts.IsConflictPostponed) signals.TryFire(new ToggleCloudSaveUploadSignal(true));
    }
}
