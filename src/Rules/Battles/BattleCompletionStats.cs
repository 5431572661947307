namespace Game.Battles;

/// The number of turns and the duration in milliseconds. 0 turns means that nothing was measured.
public record struct BattleCompletionStats(int turnsTaken, long timeTaken)
{
    public int turnsTaken { get; set; } = turnsTaken;
    int Gap { get; }                                              // fills the padding, since the struct is saved as raw memory
    public long timeTaken { get; set; } = timeTaken;

    public readonly bool IsValid => turnsTaken > 0;

    /// Combines the lower number of turns and the shorter time of two results.
    public static BattleCompletionStats GetBest(BattleCompletionStats one, BattleCompletionStats other) =>
        !one.IsValid ? other
        : !other.IsValid ? one
        : new(Math.Min(one.turnsTaken, other.turnsTaken), Math.Min(one.timeTaken, other.timeTaken));
}
