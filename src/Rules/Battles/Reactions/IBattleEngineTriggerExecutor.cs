using Game.Battles.Deltas;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

public interface IBattleEngineTriggerExecutor
{
    /// Whether any effect in the battle waits for this kind of event. Asking costs nothing; looking for listeners does.
    bool Listens<T>() where T : BattleTrigger;

    /// Runs whatever the event sets off on the actor: talents, traits, abilities, statuses.
    ValueTask ExecuteTrigger<T>(BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken) where T : BattleTrigger;
}
