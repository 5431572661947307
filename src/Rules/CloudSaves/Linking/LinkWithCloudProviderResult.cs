namespace Game.CloudSaves.Linking;

public enum LinkWithCloudProviderResult
{
    Failure = 0,
    Success = 1,
    /// The game continues as the user to whom the platform account belongs.
    SuccessSwitchedFirebaseAccount = 2,
    /// The account wasn't linked, and nothing has changed: it belongs to another user, who doesn't own this save.
    CredentialOwnedByOtherAccount = 3,
    SuccessSwitchedToSaveOwner = 4,
}
