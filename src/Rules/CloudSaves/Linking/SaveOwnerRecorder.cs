using Game.Analytics;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.CloudSaves.Linking;

/// Records in the save and on this device which user has signed in. Nothing is recorded until a change of accounts is confirmed, so a cancelled one leaves no
/// trace.
public sealed class SaveOwnerRecorder(
    ILocalPlayerProvider players, IProjectContextSignalBus signals, Lazy<ISaveGameService> saves, Lazy<ICloudSocialNameSetter> socialName,
    IAnalyticsManager analytics) : SignalListenerBase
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

    /// Forgets a user who signs out before the change of accounts was confirmed, so that he isn't recorded as an owner of the save.
    public void OnSignedOut() => unrecorded = null;

    void Record(IPlayer player, string userId)
    {
        player.UserId = userId;
        var isNameless = string.IsNullOrEmpty(player.name);
        if (isNameless) player.name = ArenaManager.GenerateUserName(userId);
        if (isOpen) unrecorded = userId;                          // not recorded yet, since the account may have a save of its own
        if (!isOpen && SaveOwnership.RecordSignIn(player.data.userIDsHistory, userId) || isNameless) saves.Value.Save();
        analytics.SetUserIDsPeopleProperty(player.data.userIDsHistory);
        socialName.Value.TrySetName(player).Forget();
    }
}
