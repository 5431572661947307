using Engine.Typography;
using Game.Cloud;
using Game.CloudSaves;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Shell.Start;
using Game.Support;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Localization;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Saves;

/// Opens the save or starts a new game. If the save can't be read, asks the player what to do.
public sealed class SavedGameOpener(GameFlow flow, VersionGate gate, IDataFileLoader fileLoader, SupportContactConfig contact,
    IFirebaseManager backend, ITimeProvider clock)
{
    long? reportedLoss;

    /// Loads the saved game or starts a new one, and asks the player if there is a problem. False if no game can be started; the game then quits or a dialog
    /// stays open.
    public async Task<bool> Open()
    {
        var start = flow.Init();
        while (start == SaveLoadResult.DiskDoesNotAnswer && await Ask("Loading.Save.DiskSilent".Translate(), "General.Retry", DialogSentiment.Positive))
            start = flow.Init();
        if (start == SaveLoadResult.Continued)
        {
            await ReportLoss();
            await ReportLostName();
        }
        if (start == SaveLoadResult.Unreadable) start = await OfferRecovery();
        if (start == SaveLoadResult.WrittenByNewerVersion)
        {
            gate.Report(VersionStates.Block);
            StartupErrorDialogs.DemandUpdate();
        }

        if (start is SaveLoadResult.Unreadable or SaveLoadResult.DiskDoesNotAnswer) SaveOnQuit.GameQuit();
        return start is SaveLoadResult.Continued or SaveLoadResult.New;
    }

    /// Tells the player, once, that damaged save files were replaced by a daily copy of the save. Does nothing if that hasn't happened.
    public async Task ReportLoss()
    {
        if (fileLoader.RestoredBackupTime is not { } time || time == reportedLoss) return;
        reportedLoss = time;
        var saved = time.localTimeFromTimestamp();
        var age = TimeFormatter.FormatTimeAgo(clock.Now > saved ? clock.Now - saved : TimeSpan.Zero);
        var text = "Loading.Save.Restored".Translate(("time", $"{saved:yyyy-MM-dd HH:mm}"), ("age", age));
        await Answer(LoadDialog(text, "General.Attention".Translate(), "General.Continue".Translate(), null, DialogSentiment.Positive,
            forceDialogToDisplayOnTopOfEverything: true));
    }

    /// Tells the player that the server no longer knows the kingdom's name, as after its world was restored from a copy.
    async Task ReportLostName()
    {
        var name = DeviceSettings.Store.GetString(ISaveOwners.LostNameSetting);
        if (name == "") return;
        DeviceSettings.Store.Delete(ISaveOwners.LostNameSetting);
        DeviceSettings.Store.Save();
        if (backend.IsUserLoggedInWithProvider(IPlayerAccount.ProviderId)) return;
        await Answer(LoadDialog("Cloud.NameIsLost".Translate(("name", Markup.Literal(name))), "General.Attention".Translate(), "General.Continue".Translate(),
            sentiment: DialogSentiment.Positive, forceDialogToDisplayOnTopOfEverything: true));
    }

    async Task<SaveLoadResult> OfferRecovery()
    {
        gate.Report(VersionStates.Corrupted);
        var failure = contact.HasReader
            ? $"{GameConsts.System.SystemCorruptedMessage}\n{Markup.Literal(contact.Recipient)}\n\n" : $"{"Loading.Save.Unreadable".Translate()}\n\n";
        if (backend.StorageManager.Status == FileStatus.Unknown) failure += $"{"Loading.Save.MaybeInCloud".Translate()}\n\n";
        if (flow.FindOlderSave() is not { } older)
            return await Ask(failure + "Loading.Save.BeginAnew".Translate(), "Loading.NewGame", DialogSentiment.Negative)
                ? flow.CreateNewGame() : SaveLoadResult.Unreadable;

        var offer = "Loading.Save.GoBack".Translate(("time", $"{older.playerData.lastSaveTime.localTimeFromTimestamp():yyyy-MM-dd HH:mm}"));
        return await Ask(failure + offer, "General.Continue", DialogSentiment.Positive) ? flow.RestoreOlderSave(older) : SaveLoadResult.Unreadable;
    }

    static Task<bool> Ask(string text, string yes, DialogSentiment sentiment) => Answer(LoadDialog(
        text, "General.Attention".Translate(), yes.Translate(), "Loading.OfflineStart.Quit".Translate(),
        sentiment, forceDialogToDisplayOnTopOfEverything: true));

    static Task<bool> Answer(CharacterAlertDialog dialog)
    {
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        dialog.DisableDismissAndClose();
        dialog.onAccept += () => answer.TrySetResult(true);
        dialog.onReject += () => answer.TrySetResult(false);
        return answer.Task;
    }
}
