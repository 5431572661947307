using Game.Battles.Deltas;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

public interface IBattleEngineTriggerExecutor
{
    /// Whether any effect in the battle reacts to this kind of event. This is quick, while looking for those who react isn't.
    bool Listens(TriggerKind kind);

    /// Runs whatever the event sets off on the actor: talents, traits, abilities, statuses.
    ValueTask ExecuteTrigger(TriggerKind kind, BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken);
}

public static class BattleEngineTriggerExecutorExtensions
{
    extension(IBattleEngineTriggerExecutor executor)
    {
        public bool Listens<T>() where T : BattleTrigger => executor.Listens(TriggerKind.Of<T>());

        public ValueTask ExecuteTrigger<T>(BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken) where T : BattleTrigger =>
            executor.ExecuteTrigger(TriggerKind.Of<T>(), delta, actor, target, cancellationToken);
    }
}
