using Game.Battles.Deltas;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

public interface IBattleEngineTriggerExecutor
{
    /// True if any effect in the battle reacts to this kind of event. A quick check before the slower search for them.
    bool Listens(TriggerTypeMask kind);

    /// Executes the actor's talents, traits, abilities and statuses that react to an event of this kind. `delta` contains the changes made by the action that
    /// has caused the event.
    ValueTask ExecuteTrigger(TriggerTypeMask kind, BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken);
}

public static class BattleEngineTriggerExecutorExtensions
{
    extension(IBattleEngineTriggerExecutor executor)
    {
        public bool Listens<T>() where T : BattleTrigger => executor.Listens(TriggerTypeMask.Of<T>());

        public ValueTask ExecuteTrigger<T>(BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken)
            where T : BattleTrigger =>
            executor.ExecuteTrigger(TriggerTypeMask.Of<T>(), delta, actor, target, cancellationToken);
    }
}
