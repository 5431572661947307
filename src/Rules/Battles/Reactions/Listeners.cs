using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

/// Knows to which kinds of events anybody in the battle reacts, so that all others cost no time.
public sealed class Listeners(BattleEngineUtils battle)
{
    UInt128 awaited;
    bool isUpToDate;

    /// To be called when a character or a status has come or gone.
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
