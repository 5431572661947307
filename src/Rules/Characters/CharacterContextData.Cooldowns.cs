/*
 * Shortens or lengthens the current cooldowns of a character's unlocked abilities and traits. The
 * two Find methods collect the candidates, Select takes all of them or a random one, and
 * SetAbilityCooldown stores the new value unless the ability has no uses left. Talents aren't
 * considered.
 */
using Game.Battles.Actions;
using Game.Characters.Abilities;
using Infrastructure.Logging;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    /// Finds the abilities whose current cooldown an action can change. Those with HardCooldown can only be changed by the character's own actions, and no
    /// ability changes its own cooldown.
    public void FindAbilitiesToHasten(bool isSelfAction, CharacterAbilityBase sourceAbility, List<CharacterAbility> result)
    {
        // The caller's list is emptied first, so it can be reused between calls.
        result.Clear();
        Add(abilities.Active);
        Add(traits.Active);

        void Add<T>(List<T> items) where T : CharacterAbility
        {
            foreach (var item in items)
                if (item.Cooldown != 0 && item.CurrentCooldown != 0 && (!item.AbilityFixedData.HardCooldown || isSelfAction && item != sourceAbility))
                    result.Add(item);
        }
    }

    public void FindAbilitiesToDelay(List<CharacterAbility> result)
    {
        result.Clear();
        Add(abilities.Active);
        Add(traits.Active);

        void Add<T>(List<T> items) where T : CharacterAbility
        {
            // Abilities already at their maximum are left out, so adding one turn can't exceed it:
            // 2 of 3 becomes 3. Abilities that are ready are included and go from 0 to 1.
            foreach (var item in items)
                if (item.Cooldown != 0 && !item.AbilityFixedData.HardCooldown && item.CurrentCooldown != item.MaxCooldown) result.Add(item);
        }
    }

    public void ResetAbilitiesCooldown(AtomicActionParamsAbilitySelection abilitySelection,
        AtomicActionParamsCooldownResetType resetType, bool isSelfAction, CharacterAbilityBase sourceAbility)
    {
        var affected = new List<CharacterAbility>();
        FindAbilitiesToHasten(isSelfAction, sourceAbility, affected);
        if (affected.Count == 0) VududuzLogger.LogError("No abilities to reset cooldown");
        // The candidates have a cooldown other than 0, so a partial reset takes 1 to 0 and not
        // below. With no candidates, the loop does nothing after the logged error.
        foreach (var ability in Select(affected, abilitySelection))
            SetAbilityCooldown(ability, resetType == AtomicActionParamsCooldownResetType.Full ? 0 : ability.CurrentCooldown - 1);
    }

    /// <summary>
    /// Having no candidates is normal here and isn't logged.
    /// </summary>
    public void SetMaxAbilitiesCooldown(AtomicActionParamsAbilitySelection abilitySelection, AtomicActionParamsCooldownResetType changeType)
    {
        var affected = new List<CharacterAbility>();
        FindAbilitiesToDelay(affected);
        foreach (var ability in Select(affected, abilitySelection))
            SetAbilityCooldown(ability, changeType == AtomicActionParamsCooldownResetType.Full ? ability.MaxCooldown : ability.CurrentCooldown + 1);
    }

    /// <summary>
    /// The check for an empty list must come before the random pick, which would otherwise index
    /// into nothing.
    /// </summary>
    IReadOnlyList<CharacterAbility> Select(List<CharacterAbility> affected, AtomicActionParamsAbilitySelection selection) =>
        selection == AtomicActionParamsAbilitySelection.All || affected.Count == 0 ? affected : [affected[Random.Next(affected.Count)]];
}
