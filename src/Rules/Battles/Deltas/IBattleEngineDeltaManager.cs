namespace Game.Battles.Deltas;

/// Records the changes of the running action. The record is reused: after FreezeDelta the caller may keep it until he calls GiveBack.
public interface IBattleEngineDeltaManager
{
    BattleEngineDelta Delta { get; }

    /// Returns the record of the last changes and begins a new one. Null if nothing has changed.
    BattleEngineDelta? FreezeDelta();

    /// Gives the record of changes back for reuse, when all reactions to it are done.
    void GiveBack(BattleEngineDelta frozen);
}
