namespace Game.Saves;

[Flags]
public enum SaveBlockReason
{
    None = 0,
    Starting = 1,
    NotPlayable = 2,
    Deleting = 64,

    /// Saving is blocked until it is certain that the server allows this version of the game.
    BeforeTheGate = 1024,

    // The following reasons block saving until the game is restarted.
    WrittenByNewerVersion = 4,
    Replaced = 8,
    Deleted = 16,
}
