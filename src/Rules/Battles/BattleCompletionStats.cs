namespace Game.Battles;

/// Turns, and milliseconds of playing. No turns: nothing was measured.
public record struct BattleCompletionStats(int turnsTaken, long timeTaken)
{
    public int turnsTaken { get; set; } = turnsTaken;
    int Gap { get; }                                              // saved as raw memory, where padding could hold anything
    public long timeTaken { get; set; } = timeTaken;

    public readonly bool IsValid => turnsTaken > 0;

    /// The best of both in each respect.
    public static BattleCompletionStats GetBest(BattleCompletionStats one, BattleCompletionStats other) =>
        !one.IsValid ? other
        : !other.IsValid ? one
        : new(Math.Min(one.turnsTaken, other.turnsTaken), Math.Min(one.timeTaken, other.timeTaken));
}
