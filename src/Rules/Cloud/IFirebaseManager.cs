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
    /// The player has chosen to play offline in this run, whatever the state has become since.
    bool WasCheckDelayed { get; }
    string? UserId { get; }
    bool IsAuthenticated { get; }
    /// Whom the next call of a developer's build speaks for.
    string? ImpersonateId { get; set; }
    /// Who was last found to hold the platform account, but not the save.
    string? LastForeignCredentialOwnerUid { get; }
    IFirebaseRemoteConfigManager RemoteConfigManager { get; }
    IFirebaseStorageManager StorageManager { get; }
    /// Null until somebody has signed in.
    IRealtimeDatabase? InternalDatabaseRef { get; }

    void FlagCheckDependenciesDelayed();
    /// Ends in Ready or in Error; only the first calls back.
    void AuthenticateAnonymously(Action<bool>? callback = null);
    void SignOutOfFirebase();
}
