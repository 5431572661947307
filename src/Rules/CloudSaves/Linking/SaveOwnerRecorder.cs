using Game.Analytics;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.CloudSaves.Linking;

/// Notes on the device and in the save who has signed in. While a change of accounts isn't decided yet, nothing is noted:
/// if it is cancelled or interrupted, it leaves no trace.
public sealed class SaveOwnerRecorder(
    ILocalPlayerProvider players, IProjectContextSignalBus signals, Lazy<ISaveGameService> saves, Lazy<ICloudSocialNameSetter> socialName,
    IAnalyticsManager analytics) : SignalListenerService
{
    string? unrecorded;
    bool isOpen;

    public override void Initialize() => listening.To<ToggleCloudSaveUploadSignal>(signals, uploads =>
    {
        isOpen = !uploads.isEnabled;
        if (unrecorded != null) OnSignedIn(unrecorded);
    });

    public void OnSignedIn(string userId)
    {
        unrecorded = isOpen ? userId : null;
        if (isOpen) return;
        GameFlow.userIdFromPrefs = userId;
        analytics.RefreshUserIDS();
        players.RunWhenLocalPlayerReady(player => Record(player, userId));
    }

    /// Who has left before it was decided never belonged to the save.
    public void OnSignedOut() => unrecorded = null;

    void Record(IPlayer player, string userId)
    {
        player.UserId = userId;
        var isNameless = string.IsNullOrEmpty(player.name);
        if (isNameless) player.name = ArenaManager.GenerateUserName(userId);
        if (isOpen) unrecorded = userId;                          // the account may have another kingdom
        if (!isOpen && SaveOwnership.RecordSignIn(player.data.userIDsHistory, userId) || isNameless) saves.Value.Save();
        analytics.SetUserIDsPeopleProperty(player.data.userIDsHistory);
        socialName.Value.TrySetName(player).Forget();
    }
}
