using Game.CloudSaves;
using Infrastructure.Cloud;

namespace Game.Cloud;

/// Connects to the backend and manages the signed-in user. The interface is split into files by topic.
public partial interface IFirebaseManager
{
    /// Raised when the connection or the signed-in user has changed, with the new state and the user's id.
    event Action<FirebaseStates, string?>? OnFirebaseStateUpdated;

    FirebaseStates Status { get; }
    DependencyStatus? FirebaseDependencyStatus { get; }
    Exception? FirebaseInitExecption { get; }
    string DependencyCheckStep { get; }
    /// True if the player has chosen to play offline since the game was started, even if it is online by now.
    bool WasCheckDelayed { get; }
    string? UserId { get; }
    bool IsAuthenticated { get; }
    /// The user on whose behalf a developer build makes its next call.
    string? ImpersonateId { get; set; }
    /// The id of the user to whom the account already belonged when the player last failed to link it for cloud saves. Null if that hasn't happened.
    string? LastForeignCredentialOwnerUid { get; }
    IFirebaseRemoteConfigManager RemoteConfigManager { get; }
    IFirebaseStorageManager StorageManager { get; }
    /// The backend's database. Null until a user has signed in.
    IRealtimeDatabase? InternalDatabaseRef { get; }

    void FlagCheckDependenciesDelayed();
    /// Signs up or in. Afterwards the state is Ready or Error. The callback is only called if no error occurred, with true if a user is signed in.
    void AuthenticateAnonymously(Action<bool>? callback = null);
    void SignOutOfFirebase();
}
