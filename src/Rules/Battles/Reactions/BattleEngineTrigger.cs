using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// Reads one part of what an action has changed. Whoever it offers an event to decides by its trigger whether to react.
public abstract class BattleEngineTrigger(BattleEngineUtils battle) : IBattleEngineTrigger
{
    protected BattleEngineUtils Battle { get; } = battle;
    protected IBattleState State => Battle.BattleState;

    public abstract ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken);

    /// To those who were there when the turn began, the dead and the dragons among them, and to whoever came since.
    protected ValueTask OfferToAll<T>(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, ICharacter? target, CancellationToken cancellationToken)
        where T : BattleTrigger => OfferToAll(TriggerKind.Of<T>(), executor, delta, target, cancellationToken);

    protected async ValueTask OfferToAll(TriggerKind kind, IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, ICharacter? target, CancellationToken cancellationToken)
    {
        for (var i = 0; executor.Listens(kind) && i < State.TurnSafeCharactersAndDragons.Length; i++)
            await executor.ExecuteTrigger(kind, delta, State.TurnSafeCharactersAndDragons[i], target, cancellationToken);
    }

    /// When the attack fell; meanwhile somebody may have been pushed away.
    protected bool WereAdjacent(AttackDelta attack, ICharacter one, ICharacter other) => attack.Placements[one] is { } place && attack.Placements[other] is { } otherPlace
        && Battle.BattleMapManager.IsAdjacent(place, otherPlace);
}
