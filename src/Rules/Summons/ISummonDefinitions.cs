namespace Game.Summons;

/// The permanent summons, which don't depend on a season. A summon gives random heroes or dragons for a currency.
public interface ISummonDefinitions
{
    IReadOnlyList<SummonConfigData> FixedSummons { get; }

    /// Returns the name of a summon's icon. `iconIndex` is the number that the summon's configuration contains. For an invalid one, returns the first icon.
    string SafelyGetIcon(int iconIndex);
}
