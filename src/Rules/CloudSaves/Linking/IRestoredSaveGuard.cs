namespace Game.CloudSaves.Linking;

/// Keeps a save whose owner isn't signed in from falling to another account.
public interface IRestoredSaveGuard
{
    bool IsGuardingSignIn { get; }

    /// The oldest first.
    IReadOnlyList<string> GetProtectedOwnerUids();
}
