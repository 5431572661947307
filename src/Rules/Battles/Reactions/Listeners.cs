using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

/// Knows which kinds of events anybody in the battle waits for, so that all others pass by for nothing.
public sealed class Listeners(BattleEngineUtils battle)
{
    UInt128 awaited;
    bool isUpToDate;

    /// Somebody came or went, or a status did.
    public void Invalidate() => isUpToDate = false;

    public bool WaitFor(TriggerKind kind)
    {
        if (!isUpToDate) Update();
        return (awaited & kind.Bit) != 0;
    }

    void Update()
    {
        (isUpToDate, awaited) = (true, 0);
        foreach (var character in battle.BattleState.TurnSafeCharactersAndDragons) awaited |= character.ContextData.AwaitedEvents;
    }
}
