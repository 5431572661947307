using Infrastructure.Cloud;

namespace Game.CloudSaves.Linking;

/// Keeps a save whose owner isn't signed in from falling to another account.
public interface IRestoredSaveGuard : ISaveOwners
{
    bool IsGuardingSignIn { get; }
}
