using Game.Battles.Deltas;

namespace Game.Battles.Reactions;

/// Reads one part of what an action has changed, and offers events to those whom they concern.
public interface IBattleEngineTrigger
{
    ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken);
}
