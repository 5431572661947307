using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Shields;
using Game.Battles.Targets;
using Game.Characters.Statuses;
using static Game.Characters.Abilities.CharacterAbilityAnimationType;

namespace Game.Characters.Abilities;

/// Chooses the visual effects for a step of an ability by the actions of this step, if its data don't define any.
static class DefaultAbilityVfxSelector
{
    /// The default visual effects of a step. Null for something that has no visible actor, such as the damage of a poison.
    public static AbilityVfxBaseData? Of(CharacterAbilityStep step, CharacterAbilityBase ability)
    {
        if (step.VfxData is { AnimationType: not Melee }) return step.VfxData;
        var vfxData = step.VfxData ?? new();
        var isClose = ability.RangeType is CharacterAbilityRangeType.Melee or CharacterAbilityRangeType.UnlimitedMelee or CharacterAbilityRangeType.Self;
        if (step.Strikes) return isClose || ability.Trigger != null ? vfxData : vfxData with { AnimationType = Ranged };
        if (step.Actions.Any(action =>
            action is BattleAtomicActionSpawn or BattleAtomicActionSpawnCopy or BattleAtomicActionReviveBase or BattleAtomicActionPortalSpawn))
            return vfxData with { AnimationType = Spawn, TargetCharacterEffectRef = vfxData.TargetCharacterEffectRef ?? "summon" };
        if (ability.Trigger != null) return step.VfxData is null || !step.Actions.Any(IsHelpful) ? step.VfxData : vfxData with { AnimationType = BoostAlly };
        var isFriendly = ability.TargetType == CharacterAbilityTargetType.Ally || step.Actions.All(IsOnItself);
        return isFriendly ? vfxData with { AnimationType = BoostAlly } : isClose ? vfxData : vfxData with { AnimationType = Magic };
    }

    public static bool IsOnItself(BattleAtomicAction action)
        => action is BattleAtomicActionChangeHealthSelf
            or ITargetSelectionStrategyHolder { TargetSelectionStrategy: BattleAtomicActionTargetSelectionStrategySelf };

    /// True for helpful actions, which don't use the melee animation.
    static bool IsHelpful(BattleAtomicAction action) => action is BattleAtomicActionChangeHealth { IsDamaging: false } or BattleAtomicActionAddShields
        || action.AppliedStatuses.Any(status => status.EffectType == CharacterStatusBaseData.StatusEffectType.Buff);
}
