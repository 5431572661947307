using Game.Battles.Actions;
using Game.Battles.Triggers;
using Game.Characters.Statuses;

namespace Game.Characters.Abilities;

/// Base class of everything that has effects in battle: abilities, traits, talents and statuses.
public abstract partial class CharacterAbilityBase(CharacterAttributesBaseData data)
{
    public string DisplayName => data.DisplayName;
    public string LocalizedDisplayName => data.LocalizedName;
    public BattleTrigger? Trigger => data.Trigger;
    public int TriggersNeeded => data.TriggersNeeded;
    public IReadOnlyList<CharacterAbilityStep> Steps => data.Steps;
    public string? IconRef => data.IconRef;

    public abstract int Cooldown { get; }
    public abstract int MaxUsesPerTeamTurn { get; }
    public abstract CharacterAbilityRangeType RangeType { get; }
    public abstract CharacterAbilityTargetType TargetType { get; }
    public virtual bool CanTriggerWhileDisabled => data.CanTriggerWhileDisabled;
    public bool IsLimitedPerTeamTurn => MaxUsesPerTeamTurn > 0;

    /// How often the event that triggers the effect has occurred since the effect was last executed. Some effects act only every few times.
    public int TriggersCount { get; private set; }

    /// Counts one trigger. True if the effect has been triggered often enough to act now.
    public bool AttemptToTriggerAbility()
    {
        TriggersCount++;
        if (TriggersCount < TriggersNeeded) return false;
        TriggersCount = 0;
        return true;
    }

    public bool HasActionOfType<T>() where T : BattleAtomicAction => GetFirstActionOfType<T>() != null;
    public T? GetFirstActionOfType<T>() where T : BattleAtomicAction
    {
        for (var i = 0; i < Steps.Count; i++)
            for (var j = 0; j < Steps[i].Actions.Count; j++)
                if (Steps[i].Actions[j] is T action) return action;
        return null;
    }

    public bool CanApplyStatus(CharacterStatusBaseData status) =>
        Steps.SelectMany(step => step.Actions).Any(action => action.AppliedStatuses.Any(applied => applied.DisplayName == status.DisplayName));
}
