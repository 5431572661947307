namespace Game.Battles.Deltas;

/// Holds the record of the running action. It is reused, so only the caller of FreezeDelta may keep one, until he gives it back.
public interface IBattleEngineDeltaManager
{
    BattleEngineDelta Delta { get; }

    /// Hands the record out and begins a new one; null when nothing has changed.
    BattleEngineDelta? FreezeDelta();

    /// To be called when everybody has reacted to the record.
    void GiveBack(BattleEngineDelta frozen);
}
