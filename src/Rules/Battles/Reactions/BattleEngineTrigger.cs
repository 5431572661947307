using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// Reads one part of what an action has changed, and offers events to characters. Their own triggers decide whether they react.
public abstract class BattleEngineTrigger(BattleEngineUtils battle) : IBattleEngineTrigger
{
    protected BattleEngineUtils Battle { get; } = battle;
    protected IBattleState State => Battle.BattleState;

    public abstract ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken);

    /// Offers the event to all who were there when the turn began, also the dead and the dragons, and to those who came since.
    protected ValueTask OfferToAll<T>(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, ICharacter? target, CancellationToken cancellationToken)
        where T : BattleTrigger => OfferToAll(TriggerKind.Of<T>(), executor, delta, target, cancellationToken);

    protected async ValueTask OfferToAll(TriggerKind kind, IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, ICharacter? target, CancellationToken cancellationToken)
    {
        for (var i = 0; executor.Listens(kind) && i < State.TurnSafeCharactersAndDragons.Length; i++)
            await executor.ExecuteTrigger(kind, delta, State.TurnSafeCharactersAndDragons[i], target, cancellationToken);
    }

    /// Whether they were neighbours at the moment of the attack. Somebody may have been pushed away since.
    protected bool WereAdjacent(AttackDelta attack, ICharacter one, ICharacter other) => attack.Placements[one] is { } place && attack.Placements[other] is { } otherPlace
        && Battle.BattleMapManager.IsAdjacent(place, otherPlace);
}
