using Infrastructure.Cloud;

namespace Game.CloudSaves.Linking;

/// Protects a save whose owner isn't signed in, so that it isn't linked to another account.
public interface IRestoredSaveGuard : ISaveOwners
{
    bool IsGuardingSignIn { get; }
}
