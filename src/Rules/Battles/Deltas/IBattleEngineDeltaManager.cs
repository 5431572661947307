namespace Game.Battles.Deltas;

/// Records the changes of the running action. The record is reused: after FreezeDelta the caller may keep it until he calls GiveBack.
public interface IBattleEngineDeltaManager
{
    BattleEngineDelta Delta { get; }

    /// Returns the record and begins a new one. Null if nothing has changed.
    BattleEngineDelta? FreezeDelta();

    /// Returns the record for reuse, when all reactions to it are done.
    void GiveBack(BattleEngineDelta frozen);
}
