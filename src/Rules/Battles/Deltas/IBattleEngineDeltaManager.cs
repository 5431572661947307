namespace Game.Battles.Deltas;

/// Holds the record of the action that runs now. Nobody keeps it across a freeze, but whoever has frozen it until it is given back.
public interface IBattleEngineDeltaManager
{
    BattleEngineDelta Delta { get; }

    /// Hands the record out and begins a new one; null when nothing has changed.
    BattleEngineDelta? FreezeDelta();

    /// When everybody has reacted to it.
    void GiveBack(BattleEngineDelta frozen);
}
