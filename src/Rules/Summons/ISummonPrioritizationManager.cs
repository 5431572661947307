namespace Game.Summons;

public interface ISummonPrioritizationManager
{
    /// The summons of heroes, sorted by the importance of their events. Always returns the same list instance.
    IReadOnlyList<SummonInstanceData> SortedSummons { get; }
}
