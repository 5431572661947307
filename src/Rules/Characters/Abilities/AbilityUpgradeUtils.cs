/*
 * Adds up what a character's upgrades contribute to one value of an ability, picked by component
 * and internal id. The level saved under the ability's id says how many entries count from the
 * front of the upgrade list, so the list's order matters. A level beyond the list is reported, and
 * the sum then covers the whole list.
 */
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Characters.Abilities;

public static class AbilityUpgradeUtils
{
    /// <summary>
    /// Rounds down, also below zero: 0.9 gives 0, but -0.1 gives -1.
    /// </summary>
    public static int GetWholeUpgradeValue(CharacterData? characterData,
        CharacterAbilityBaseData? abilityBaseData, UpgradeComponentId component, int internalId) =>
        (int)MathF.Floor(GetSumUpgradeValue(characterData, abilityBaseData, component, internalId));

    /// The sum that the upgrades of a character's ability add to one of its values. 0 without upgrades.
    public static float GetSumUpgradeValue(CharacterData? characterData,
        CharacterAbilityBaseData? abilityBaseData, UpgradeComponentId component, int internalId)
    {
        if (abilityBaseData?.Upgrades is not { } upgrades || characterData?.abilityUpgrades?.GetValueOrDefault(abilityBaseData.Id) is not { } level) return 0;

        if (level > upgrades.Count) ReportLevelBeyondList(characterData, abilityBaseData);

        var sum = 0f;
        // With the entries attack 10, attack 10, cooldown 1, level 2 gives 20 for attack and 0 for
        // cooldown.
        for (var i = 0; i < Math.Min(level, upgrades.Count); i++)
            if (upgrades[i].UpgradeComponentId == component && upgrades[i].InternalId == internalId) sum += upgrades[i].Value;
        return sum;
    }

    static void ReportLevelBeyondList(CharacterData characterData, CharacterAbilityBaseData abilityBaseData)
    {
        BugsnagWrapper.Breadcrumb($"Ability id: {abilityBaseData.Id}");
        BugsnagWrapper.Breadcrumb($"Character Serial Id: {characterData.serialId}");
        BugsnagWrapper.Breadcrumb($"Upgrade level: {abilityBaseData.Upgrades.Count}");
        VududuzLogger.LogReportedError("Upgrade level is out of bounds for ability, see breadcrumbs.");
    }
}
