using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// Evaluates one kind of change after an action, and offers the event to characters. Their own triggers decide whether they react.
public abstract class BattleReactionDispatcher(BattleEngineUtils battle) : IBattleEngineTrigger
{
    protected BattleEngineUtils Battle { get; } = battle;
    protected IBattleState State => Battle.BattleState;

    public abstract ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken);

    /// Lets characters react to a battle event, such as a critical hit, with the abilities that it triggers. This concerns all who were in battle at the
    /// start of the turn or joined since, including dragons and the dead.
    protected ValueTask OfferToAll<T>(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, ICharacter? target, CancellationToken cancellationToken)
        where T : BattleTrigger => OfferToAll(TriggerTypeMask.Of<T>(), executor, delta, target, cancellationToken);

    protected async ValueTask OfferToAll(TriggerTypeMask kind, IBattleEngineTriggerExecutor executor,
        BattleEngineDelta delta, ICharacter? target, CancellationToken cancellationToken)
    {
        for (var i = 0; executor.Listens(kind) && i < State.TurnSafeCharactersAndDragons.Length; i++)
            await executor.ExecuteTrigger(kind, delta, State.TurnSafeCharactersAndDragons[i], target, cancellationToken);
    }

    /// True if both characters were neighbours at the time of the attack. One may have been pushed away since.
    protected bool WereAdjacent(AttackDelta attack, ICharacter one, ICharacter other)
        => attack.Placements[one] is { } place && attack.Placements[other] is { } otherPlace
        && Battle.BattleMapManager.IsAdjacent(place, otherPlace);
}
