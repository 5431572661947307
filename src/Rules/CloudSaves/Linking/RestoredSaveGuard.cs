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

    public bool IsGuardingSignIn => !backend.IsAuthenticated && GetProtectedOwnerUids().Count > 0;

    public IReadOnlyList<string> GetProtectedOwnerUids()
    {
        if (!values.RestoredSaveGuardEnabled) return [];
        var save = players.LocalPlayer?.savedData ?? (loader.Load(out var found) ? found : null);
        var owners = SaveOwnership.GetOwnerUids(save, GameFlow.userIdFromPrefs is var last and not GameFlow.LocalUserId ? last : null);
        return owners.LastOrDefault() == DeviceSettings.Store.GetString(DeletedUserSetting) ? [] : owners;
    }
}
