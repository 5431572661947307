/*
 * Answers what an ability can do by searching the actions of its steps, whether or not their
 * conditions would hold.
 */
using Game.Battles.Actions;
using Game.Characters.Statuses;

namespace Game.Characters.Abilities;

public abstract partial class CharacterAbilityBase
{
    public bool HasActionOfType<T>() where T : BattleAtomicAction => GetFirstActionOfType<T>() != null;
    /// <summary>
    /// Searches in step order, then action order; derived action types match too.
    /// </summary>
    public T? GetFirstActionOfType<T>() where T : BattleAtomicAction
    {
        for (var i = 0; i < Steps.Count; i++)
            for (var j = 0; j < Steps[i].Actions.Count; j++)
                if (Steps[i].Actions[j] is T action) return action;
        return null;
    }

    /// <summary>
    /// Statuses are matched by display name, so different definitions sharing a name count as the
    /// same.
    /// </summary>
    public bool CanApplyStatus(CharacterStatusBaseData status) =>
        Steps.SelectMany(step => step.Actions).Any(action => action.AppliedStatuses.Any(applied => applied.DisplayName == status.DisplayName));
}
