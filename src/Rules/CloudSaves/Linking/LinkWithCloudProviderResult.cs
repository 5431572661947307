namespace Game.CloudSaves.Linking;

public enum LinkWithCloudProviderResult
{
    Failure = 0,
    Success = 1,
    /// The game continues as the user to whom the platform account belongs.
    SuccessSwitchedFirebaseAccount = 2,
    /// Nothing has changed: the account belongs to a user who doesn't own this save.
    CredentialOwnedByOtherAccount = 3,
    SuccessSwitchedToSaveOwner = 4,
}
