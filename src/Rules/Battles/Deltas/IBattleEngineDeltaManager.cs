namespace Game.Battles.Deltas;

/// Holds the record of the action that runs now. Nobody keeps it across a freeze.
public interface IBattleEngineDeltaManager
{
    BattleEngineDelta Delta { get; }

    /// Hands the record out and begins a new one; null when nothing has changed.
    BattleEngineDelta? FreezeDelta();
}
