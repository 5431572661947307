namespace Game.Shell;

public enum SaveLoadResult
{
    Continued,
    New,
    Unreadable,
    DiskDoesNotAnswer,
    WrittenByNewerVersion,

    /// The cloud contains a save that couldn't be downloaded. Starting a new game would overwrite it.
    OnlyInCloud,
}
