namespace Game.Battles.Deltas;

/// Records the changes of the running action. The record is reused: after FreezeDelta the caller may keep it until he calls Return.
public interface IBattleEngineDeltaManager
{
    BattleEngineDelta Delta { get; }

    /// Returns the record of the latest changes in the battle and begins a new one. Null if nothing has changed.
    BattleEngineDelta? FreezeDelta();

    /// Releases a record of battle changes for reuse. Call it when all reactions to these changes are done.
    void Return(BattleEngineDelta delta);
}
