using Game.CloudSaves;
using Infrastructure.Cloud;

namespace Game.Cloud;

/// Brings the backend up and knows who is signed in. The other members stand in files by topic.
public partial interface IFirebaseManager
{
    /// With the id of the user who is signed in.
    event Action<FirebaseStates, string?>? OnFirebaseStateUpdated;

    FirebaseStates Status { get; }
    DependencyStatus? FirebaseDependencyStatus { get; }
    Exception? FirebaseInitExecption { get; }
    string DependencyCheckStep { get; }
    /// True if the player has chosen to play offline in this run of the game, whatever the state is now.
    bool WasCheckDelayed { get; }
    string? UserId { get; }
    bool IsAuthenticated { get; }
    /// The user in whose name a developer's build makes its next call.
    string? ImpersonateId { get; set; }
    /// The user who was last found to have the platform account, but not this save.
    string? LastForeignCredentialOwnerUid { get; }
    IFirebaseRemoteConfigManager RemoteConfigManager { get; }
    IFirebaseStorageManager StorageManager { get; }
    /// Null until somebody has signed in.
    IRealtimeDatabase? InternalDatabaseRef { get; }

    void FlagCheckDependenciesDelayed();
    /// Ends in the state Ready or Error. The callback is only called for Ready.
    void AuthenticateAnonymously(Action<bool>? callback = null);
    void SignOutOfFirebase();
}
