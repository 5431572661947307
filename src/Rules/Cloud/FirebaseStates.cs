namespace Game.Cloud;

public enum FirebaseStates
{
    Init = 0,
    CheckDependencies = 1,
    /// The player has chosen to start offline, before the first attempt to connect to the server was finished.
    CheckDependenciesDelayed = 2,
    WaitingForAuthChoice = 3,
    Authenticating = 4,
    /// A user is signed in to the backend.
    Ready = 5,
    Error = 6,
}
