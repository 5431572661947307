using Infrastructure.Cloud;

namespace Game.CloudSaves.Linking;

/// Protects a save whose owner isn't signed in, so that no other account takes it over.
public interface IRestoredSaveGuard : ISaveOwners
{
    bool IsGuardingSignIn { get; }
}
