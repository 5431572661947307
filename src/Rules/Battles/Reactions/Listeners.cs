using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

/// The kinds of events to which any effect in the battle reacts, so that others can be skipped.
public sealed class Listeners(BattleEngineUtils battle)
{
    UInt128 awaited;
    bool isUpToDate;

    /// Must be called when a character or a status was added or removed. The kinds of battle events to which any effect reacts are then determined again.
    public void Invalidate() => isUpToDate = false;

    public bool ListensTo(TriggerTypeMask kind)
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
