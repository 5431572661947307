using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Game.CloudSaves.Linking;

public sealed class RestoredSaveGuard(IBackendServices backend, ISystemValues values, IDataFileLoader loader, ILocalPlayerProvider players) : IRestoredSaveGuard
{
    /// Nobody can sign in to an account that is gone: the kingdom goes on with a new one. Yet it takes no other kingdom's place.
    public bool IsGuardingSignIn =>
        !backend.IsAuthenticated && GetProtectedOwnerUids() is [.., var owner] && owner != DeviceSettings.Store.GetString(ISaveOwners.DeletedUserSetting);

    /// The deletion has failed: the save is this account's as before.
    public static void NoteAlive(string? userId)
    {
        if (DeviceSettings.Store.GetString(ISaveOwners.DeletedUserSetting) != userId) return;
        DeviceSettings.Store.Delete(ISaveOwners.DeletedUserSetting);
        DeviceSettings.Store.Save();
    }

    public IReadOnlyList<string> GetProtectedOwnerUids()
    {
        if (!values.RestoredSaveGuardEnabled) return [];
        var save = players.LocalPlayer?.savedData ?? (loader.Load(out var found) ? found : null);
        return SaveOwnership.GetOwnerUids(save, GameFlow.userIdFromPrefs is var last and not GameFlow.LocalUserId ? last : null);
    }
}
