using Game.Characters;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions;

/// Whether an action in a battle affects all suitable abilities or statuses of its target, or a random one.
public enum AtomicActionParamsAbilitySelection { All, Random }

static class RemovableStatusPowerExtensions
{
    /// The value of the statuses that the action will remove or copy. If one is chosen randomly, that of the least valuable.
    public static float GetStatusPower(this AtomicActionParamsAbilitySelection selection, ICharacter target, StatusEffectType type)
    {
        if (selection == AtomicActionParamsAbilitySelection.Random)
            return target.ContextData.GetCharacterMinimumValuedStatusByType(type)?.BaseData.StatusPowerCalcValue ?? 0;
        var power = 0f;
        foreach (var status in target.ContextData.CharacterStatuses) if (status.IsRemovableAs(type)) power += status.BaseData.StatusPowerCalcValue;
        return power;
    }
}
