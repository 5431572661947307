using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Game.CloudSaves.Linking;

public sealed class RestoredSaveGuard(IBackendServices backend, ISystemValues values, IDataFileLoader loader, ILocalPlayerProvider players) : IRestoredSaveGuard
{
    /// False if the owner's account was deleted: nobody can sign in to it, so the kingdom goes on with a new one.
    public bool IsGuardingSignIn =>
        !backend.IsAuthenticated && GetProtectedOwnerUids() is [.., var owner] && owner != DeviceSettings.Store.GetString(ISaveOwners.DeletedUserSetting);

    /// Called when the deletion of the account has failed: the save still belongs to it.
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
