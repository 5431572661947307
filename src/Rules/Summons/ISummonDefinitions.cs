namespace Game.Summons;

/// The summons that don't come and go with a season.
public interface ISummonDefinitions
{
    IReadOnlyList<SummonConfigData> FixedSummons { get; }

    /// The name of the picture; the first one for a number that there isn't.
    string SafelyGetIcon(int iconIndex);
}
