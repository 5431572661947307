namespace Game.Cloud;

public enum FirebaseStates
{
    Init = 0,
    CheckDependencies = 1,
    /// The player has chosen to go on while the check still runs.
    CheckDependenciesDelayed = 2,
    WaitingForAuthChoice = 3,
    Authenticating = 4,
    /// Somebody is signed in.
    Ready = 5,
    Error = 6,
}
