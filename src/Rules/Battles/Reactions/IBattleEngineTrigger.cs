using Game.Battles.Deltas;

namespace Game.Battles.Reactions;

/// Evaluates one kind of change after an action, and offers the event to the affected characters.
public interface IBattleEngineTrigger
{
    ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken);
}
