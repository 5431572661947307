using Game.Cloud;
using Game.Identity;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;

namespace Game.CloudSaves.Linking;

/// Who has never chosen a name gets that of the platform account, if it is free.
public interface ICloudSocialNameSetter
{
    Task TrySetName(IPlayer localPlayer);
}

sealed class CloudSocialNameSetter(Lazy<ArenaManager> identity, IFirebaseManager backend, ICloudLinkProvider link, IProjectContextSignalBus signals) : ICloudSocialNameSetter
{
    public async Task TrySetName(IPlayer localPlayer)
    {
        // All kingdoms of this computer share the list of names. Only the kingdom that is tied to a name may have it.
        if (localPlayer.data.nameChanges > 0 || !link.IsCloudSyncEnabled || link.SocialName is not { Length: > 0 } name || name == localPlayer.name) return;
        var isTaken = await backend.DoesNameExist(name);
        if (isTaken == null) BugsnagWrapper.Breadcrumb("Unable to check if name exists.");
        if (isTaken != false || localPlayer.data.nameChanges > 0) return;      // the player may have chosen one meanwhile

        BugsnagWrapper.Breadcrumb($"Changing to social name: {name}");
        if (await identity.Value.ChangePlayerName(name, shouldIncrementNameChanges: false) == true) signals.TryFire(new PlayerChangedNameSignal());
    }
}
