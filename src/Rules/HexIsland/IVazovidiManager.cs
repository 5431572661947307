using Game.Battles.Costs;

namespace Game.HexIsland;

/// The island changes with each cycle.
public interface IVazovidiManager
{
    /// Null while there is no island.
    (DateTime start, DateTime end, long index)? CalculateCurrentCycleLifecycleData() => null;
    int CurrentCurrencyAmount(BattleCurrencyType type) => 0;
    int DailyCapForCurrency(int itemId) => 0;

    void ResetForNextCycleIfNeeded() { }

    /// Every day, its scrolls and keys are filled up.
    void ResetRelevantCurrencies() { }
}
