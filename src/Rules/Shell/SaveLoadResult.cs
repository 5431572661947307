namespace Game.Shell;

public enum SaveLoadResult
{
    Continued,
    New,
    Unreadable,
    DiskDoesNotAnswer,
    WrittenByNewerVersion,

    /// The cloud has a save that didn't arrive. A new game would take its place.
    OnlyInCloud,
}
