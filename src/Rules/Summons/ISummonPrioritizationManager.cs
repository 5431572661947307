namespace Game.Summons;

public interface ISummonPrioritizationManager
{
    /// The heroes' summons, with the best event first. Always the same list.
    IReadOnlyList<SummonInstanceData> SortedSummons { get; }
}
