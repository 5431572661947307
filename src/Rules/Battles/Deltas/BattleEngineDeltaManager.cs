namespace Game.Battles.Deltas;

public sealed class BattleEngineDeltaManager : IBattleEngineDeltaManager
{
    readonly Stack<BattleEngineDelta> spare = new();

    public BattleEngineDelta Delta { get; private set; } = new();

    public BattleEngineDelta? FreezeDelta()
    {
        if (!Delta.HasDelta())
        {
            Delta.Clear();
            return null;
        }
        var frozen = Delta;
        Delta = spare.Count > 0 ? spare.Pop() : new();
        return frozen;
    }

    public void Return(BattleEngineDelta frozen)
    {
        frozen.Clear();
        spare.Push(frozen);
    }
}
