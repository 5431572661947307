using Game.Characters;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions;

/// Of several things that an action could take, all or one by chance.
public enum AtomicActionParamsAbilitySelection { All, Random }

static class AtomicActionParamsAbilitySelectionExtensions
{
    /// The worth of the statuses that an action will take. If chance chooses one, it counts as the least valuable.
    public static float GetStatusPower(this AtomicActionParamsAbilitySelection selection, ICharacter target, StatusEffectType type)
    {
        if (selection == AtomicActionParamsAbilitySelection.Random) return target.ContextData.GetCharacterMinimumValuedStatusByType(type)?.BaseData.StatusPowerCalcValue ?? 0;
        var power = 0f;
        foreach (var status in target.ContextData.CharacterStatuses) if (status.IsRemovableAs(type)) power += status.BaseData.StatusPowerCalcValue;
        return power;
    }
}
