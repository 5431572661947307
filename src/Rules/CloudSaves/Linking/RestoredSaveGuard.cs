using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Shell;

namespace Game.CloudSaves.Linking;

public sealed class RestoredSaveGuard(IBackendServices backend, ISystemValues values, IDataFileLoader loader, ILocalPlayerProvider players) : IRestoredSaveGuard
{
    public bool IsGuardingSignIn => !backend.IsAuthenticated && GetProtectedOwnerUids().Count > 0;

    public IReadOnlyList<string> GetProtectedOwnerUids()
    {
        if (!values.RestoredSaveGuardEnabled) return [];
        var save = players.LocalPlayer?.savedData ?? (loader.Load(out var found) ? found : null);
        return SaveOwnership.GetOwnerUids(save, GameFlow.userIdFromPrefs is var last and not GameFlow.LocalUserId ? last : null);
    }
}
