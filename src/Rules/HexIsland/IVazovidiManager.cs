namespace Game.HexIsland;

/// The island changes with each cycle.
public interface IVazovidiManager
{
    /// Null while there is no island.
    (DateTime start, DateTime end, long index)? CalculateCurrentCycleLifecycleData() => null;
    void ResetForNextCycleIfNeeded() { }
}
