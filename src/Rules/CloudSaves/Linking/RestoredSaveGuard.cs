using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Game.CloudSaves.Linking;

public sealed class RestoredSaveGuard(IBackendServices backend, ISystemValues values, IDataFileLoader loader, ILocalPlayerProvider players) : IRestoredSaveGuard
{
    /// True while nobody but the save's owner may sign in. False if the owner's account was deleted, since the save then continues with a new one.
    public bool IsGuardingSignIn =>
        !backend.IsAuthenticated && GetProtectedOwnerUids() is [.., var owner] && owner != DeviceSettings.Store.GetString(ISaveOwners.DeletedUserSetting);

    /// Records that the account still exists, because deleting it has failed. The save still belongs to it.
    public static void ClearDeletedUser(string? userId)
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
