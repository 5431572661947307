namespace Game.Saves;

/// Why nothing is saved.
[Flags]
public enum SavingBlock
{
    None = 0,
    Starting = 1,
    NotPlayable = 2,
    Deleting = 64,

    // From here on the game has to start again.
    WrittenByNewerVersion = 4,
    Replaced = 8,
    Deleted = 16,
}
