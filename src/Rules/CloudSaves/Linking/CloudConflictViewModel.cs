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

/// Carries out the player's choice between two saves. The other save is kept: beside this device's save, or among the cloud's old versions.
public sealed class CloudConflictViewModel(
    CloudConflictManager conflicts, IFirebaseManager backend, ICloudLinkProvider link,
    IDataFileSaver saver, Lazy<ISaveGameService> saves, ILocalPlayerProvider players,
    IProjectContextSignalBus signals, IAnalyticsManager analytics, ITimeProvider clock, IDeviceNotificationsHelper? reminders = null)
{
    /// By so many saves the chosen one is ahead.
    public const int LeadOfAChoice = 1000;

    public bool IsOpen => conflicts.IsConflictOpen;

    public string AgeOf(PlayerSaveData save) => TimeFormatter.FormatTimeAgo(clock.Now - save.playerData.lastSaveTime.localTimeFromTimestamp());

    /// False if the disk refuses: then nothing has been chosen.
    /// During a game it restarts even with the own save, as the guild is still that of the former user.
    public async Task<bool> HandleConflictResolution(ConflictResolutionArgs conflict, bool useLocal)
    {
        if (!(useLocal ? KeepLocal(conflict) : TakeCloud(conflict))) return false;
        conflicts.NoteCloudSaveAsSeen();
        // at the start the own save goes up only later: until then no other device may take the account for an empty one
        var deletion = useLocal && players.LocalPlayer is not null ? conflicts.DiscardCloudData() : Task.CompletedTask;
        conflicts.IsConflictPostponed = false;
        Close();
        if (useLocal) saves.Value.Save(forceCloudSave: true);
        await deletion;
        if (!useLocal || players.LocalPlayer is not null) signals.TryFire(new CloudRestartRequiredSignal("Cloud.RestartRequired"));
        return true;
    }

    /// Returns to the former user, and leaves the other account as it is. False if that has failed.
    /// Who has met their own account has no former one: they play on, and the next start asks again.
    public async Task<bool> Cancel()
    {
        if (backend.UserId == GameFlow.userIdFromPrefs) conflicts.IsConflictPostponed = true;
        else if (!await backend.ReturnToPreviousUser()) return false;
        Close();
        link.AnnounceState();
        return true;
    }

    /// Raises the counter of the chosen save. Otherwise it would lose against the next device that still has the other one.
    bool KeepLocal(ConflictResolutionArgs conflict)
    {
        if (players.LocalPlayer?.savedData is not { } played) return saver.StartFrom(Raised(conflict.localSaveData), shouldUpdateVersionAndTimestamp: false);
        return saver.Save(Raised(played));

        PlayerSaveData Raised(PlayerSaveData save)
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
        if (players.LocalPlayer?.savedData is { } played) saver.Save(played);         // so that the copy that is put aside has the present state of the game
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
