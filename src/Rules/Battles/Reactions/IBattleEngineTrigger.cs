using Game.Battles.Deltas;

namespace Game.Battles.Reactions;

/// Looks for one kind of event in the changes that an action has caused, such as a lost shield, and lets the affected characters react with their abilities.
public interface IBattleEngineTrigger
{
    ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken);
}
