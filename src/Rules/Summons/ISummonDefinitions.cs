namespace Game.Summons;

/// The permanent summons, which don't depend on a season.
public interface ISummonDefinitions
{
    IReadOnlyList<SummonConfigData> FixedSummons { get; }

    /// Returns the name of a summon's icon. For an invalid index, returns the first icon.
    string SafelyGetIcon(int iconIndex);
}
