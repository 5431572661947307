/*
 * Swaps a filled record of battle changes for a spare one, and stocks the spares with returned
 * records.
 */
namespace Game.Battles.Deltas;

public sealed class BattleEngineDeltaManager : IBattleEngineDeltaManager
{
    readonly Stack<BattleEngineDelta> spare = new();

    public BattleEngineDelta Delta { get; private set; } = new();

    public BattleEngineDelta? FreezeDelta()
    {
        if (!Delta.HasDelta())
        {
            // Values that HasDelta doesn't check, such as ActingCharacter or HadCriticalHit, may
            // be set and would otherwise leak into the next action.
            Delta.Clear();
            return null;
        }
        var delta = Delta;
        Delta = spare.Count > 0 ? spare.Pop() : new();
        return delta;
    }

    public void Return(BattleEngineDelta delta)
    {
        delta.Clear();
        spare.Push(delta);
    }
}
