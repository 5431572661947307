/*
 * Cuts the ability upgrades of heroes, dragons and saved arena copies down to the number that the
 * static data defines. VerifyAndFixCharacter does this for one character and returns the number
 * removed. FixUpgrades turns that number into a refund for the player's own characters, and Apply
 * sends all refunds in a single inbox message.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Wiring;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Migrations.Permanent;

/// Removes upgrades of abilities that can now have fewer upgrades than before, and refunds their price.
sealed class VerifyAndFixAbilityUpgrades : IPermanentMigration
{
    public void Apply(PlayerSaveData saveData)
    {
        var player = saveData.playerData;
        // FixUpgrades is a lazy query that changes the characters while it is read. ToList makes
        // it run exactly once, here. A second enumeration would find nothing in excess any more,
        // and the refunds would be lost. Heroes and dragons are paid back in different items,
        // hence the two mapping functions.
        var fixedUpgrades = FixUpgrades(player.characters, SkillScrollRarityToItemId).Concat(FixUpgrades(player.Dragons, DragonsSkillCurrencyRarityToItemId))
            .ToList();
        foreach (var character in ArenaCharacters(player)) VerifyAndFixCharacter(character);
        if (fixedUpgrades.Count == 0) return;

        var names = string.Join(", ", fixedUpgrades.Select(one => one.Definition.LocalizedName).Distinct());
        // Refunds in the same item are added up: an excess of 2 on one hero and 3 on another with
        // the same item make one reward of 5.
        player.Write($"migration.remove_untainted_hero_{saveData.version}", "Inbox.HeroSkillUpdates".Translate(),
            "Inbox.HeroSkillUpdatesMessage".Translate(("heroNames", names)),
            fixedUpgrades.GroupBy(one => one.Item).Select(item => new PlayerReward(RewardType.item, item.Sum(one => one.Excess), item.Key)));
    }

    /// <summary>
    /// Evaluating the excess is the step that alters the character. Unsupported characters yield 0
    /// and are filtered out before their rarity is read. Rarities below Rare are refunded with the
    /// item for Rare.
    /// </summary>
    static IEnumerable<(CharacterBaseData Definition, int Excess, int Item)> FixUpgrades(IEnumerable<CharacterData> characters,
        Func<ObjectRarity, int> toItem) =>
        from character in characters
        let definition = DataLoader.GetCharactersBaseDataByID(character.baseId)
        let excess = VerifyAndFixCharacter(character)
        where excess > 0
        select (definition, excess, toItem(definition.charValue.IsRarerOrEqual(ObjectRarity.Rare) ? definition.charValue : ObjectRarity.Rare));

    /// Removes upgrades of a character's abilities that exceed the number of upgrades defined for the ability. Returns how many were removed.
    public static int VerifyAndFixCharacter(CharacterData character)
    {
        // A character without a supported definition keeps its upgrades, since there is no limit
        // to compare them with.
        var definition = DataLoader.GetCharactersBaseDataByID(character.baseId);
        if (!definition.IsSupported)
        {
            VududuzLogger.LogReportedError($"Unable to find character base data for character with baseId {character.baseId}");
            return 0;
        }
        var lost = 0;
        // The loop writes to and removes from the dictionary, so it goes through a copy.
        foreach (var (id, taken) in character.AbilityUpgrades.ToList())
        {
            // An ability that the definition no longer contains has a limit of 0. With 5 upgrades
            // taken and a limit of 3, 2 are lost and the entry becomes 3. With a limit of 0, all 5
            // are lost and the entry is removed.
            var most = definition.characterAbilities?.FirstOrDefault(ability => ability.Id == id)?.Upgrades.Count ?? 0;
            if (taken <= most) continue;
            lost += taken - most;
            if (most > 0) character.AbilityUpgrades[id] = most;
            else character.AbilityUpgrades.Remove(id);
            Report(character, id, taken, most);
        }
        return lost;
    }

    /// <summary>
    /// Gets the number of upgrades from before the correction, as the character already holds the
    /// new one. If no analytics service can be located, the report is skipped.
    /// </summary>
    static void Report(CharacterData character, string abilityId, int taken, int most) => ProjectServicesLocator.TryLocate<IAnalyticsManager>()?.Report(
        most > 0 ? "MigrationAbilityUpgradeFixed" : "MigrationAbilityUpgradeRemoved",
        ("characterId", character.baseId), ("abilityId", abilityId), ("upgradesCount", taken), ("maxUpgrades", most), ("charSerialId", character.serialId));

    /// The copies of other players' heroes in the saved arena battles. If excess ability upgrades are removed from them, the player gets no refund.
    static IEnumerable<CharacterData> ArenaCharacters(PlayerData player) =>
        from cycle in player.ruzOriSaveData.perCycleData.Values
        from battle in cycle.potentialBattles.Values
        from character in (battle.party ?? []).Append(battle.dragon).Append(battle.attackingDragon)
        where character?.characterData != null
        select character.characterData;
}
