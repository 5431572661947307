namespace Game.CloudSaves.Linking;

public enum LinkWithCloudProviderResult
{
    Failure = 0,
    Success = 1,
    /// The game now plays as the user who had the platform account before.
    SuccessSwitchedFirebaseAccount = 2,
    /// Nothing has changed: the account belongs to a user who doesn't own this save.
    CredentialOwnedByOtherAccount = 3,
    SuccessSwitchedToSaveOwner = 4,
}
