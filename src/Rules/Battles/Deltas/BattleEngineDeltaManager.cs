namespace Game.Battles.Deltas;

public sealed class BattleEngineDeltaManager : IBattleEngineDeltaManager
{
    public BattleEngineDelta Delta { get; private set; } = new();

    public BattleEngineDelta? FreezeDelta()
    {
        var frozen = Delta;
        Delta = new();
        return frozen.HasDelta() ? frozen : null;
    }
}
