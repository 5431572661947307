namespace Game.Saves;

[Flags]
public enum SaveBlockReason
{
    None = 0,
    Starting = 1,
    NotPlayable = 2,
    Deleting = 64,

    /// The player is loaded, but the server may still require another version of the game.
    BeforeTheGate = 1024,

    // The following reasons are permanent until the game is restarted.
    WrittenByNewerVersion = 4,
    Replaced = 8,
    Deleted = 16,
}
