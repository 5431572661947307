namespace Game.Saves;

/// Why nothing is saved.
[Flags]
public enum SaveBlockReason
{
    None = 0,
    Starting = 1,
    NotPlayable = 2,
    Deleting = 64,

    /// There is a player, but the server may still forbid this program to play.
    BeforeTheGate = 1024,

    // From here on the game has to start again.
    WrittenByNewerVersion = 4,
    Replaced = 8,
    Deleted = 16,
}
