using Game.Cloud;
using Game.Identity;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;

namespace Game.CloudSaves.Linking;

/// Gives players who have never chosen a name the name of their platform account, if it is free.
public interface ICloudSocialNameSetter
{
    Task TrySetName(IPlayer localPlayer);
}

sealed class CloudSocialNameSetter(Lazy<ArenaManager> arena, IFirebaseManager backend, ICloudLinkProvider link, IProjectContextSignalBus signals)
    : ICloudSocialNameSetter
{
    public async Task TrySetName(IPlayer localPlayer)
    {
        // All saves on this computer share the list of names, but only the save that is linked to a name may use it.
        if (localPlayer.data.nameChanges > 0 || !link.IsCloudSyncEnabled || link.SocialName is not { Length: > 0 } name || name == localPlayer.name) return;
        var isTaken = await backend.DoesNameExist(name);
        if (isTaken == null) BugsnagWrapper.Breadcrumb("Unable to check if name exists.");
        if (isTaken != false || localPlayer.data.nameChanges > 0) return;      // the player may have chosen a name meanwhile

        BugsnagWrapper.Breadcrumb($"Changing to social name: {name}");
        if (await arena.Value.ChangePlayerName(name, shouldIncrementNameChanges: false) == true) signals.TryFire(new PlayerChangedNameSignal());
    }
}
