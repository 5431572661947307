using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Device;

namespace Game.CloudSaves.Linking;

public sealed class RestoredSaveGuard(IBackendServices backend, ISystemValues values, IDataFileLoader loader, ILocalPlayerProvider players) : IRestoredSaveGuard
{
    /// The device setting that names whose account was last to be deleted. Perhaps it is gone, and nobody has heard the answer.
    public const string DeletedUserSetting = "DeletedUser";

    /// Nobody can sign in to an account that is gone: the kingdom goes on with a new one. Yet it takes no other kingdom's place.
    public bool IsGuardingSignIn =>
        !backend.IsAuthenticated && GetProtectedOwnerUids() is [.., var owner] && owner != DeviceSettings.Store.GetString(DeletedUserSetting);

    /// The deletion has failed: the save is this account's as before.
    public static void NoteAlive(string? userId)
    {
        if (DeviceSettings.Store.GetString(DeletedUserSetting) != userId) return;
        DeviceSettings.Store.Delete(DeletedUserSetting);
        DeviceSettings.Store.Save();
    }

    public IReadOnlyList<string> GetProtectedOwnerUids()
    {
        if (!values.RestoredSaveGuardEnabled) return [];
        var save = players.LocalPlayer?.savedData ?? (loader.Load(out var found) ? found : null);
        return SaveOwnership.GetOwnerUids(save, GameFlow.userIdFromPrefs is var last and not GameFlow.LocalUserId ? last : null);
    }
}
