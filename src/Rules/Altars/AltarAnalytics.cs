/*
 * Turns upgrades and other actions at the altars into named analytics events, each a list of field
 * names and values. The extension methods add to IAnalyticsManager one method per kind of event,
 * and the altars call them with the characters and amounts involved. The private helpers at the
 * end build the fields that several events share, so a change to one of them changes all events
 * that spread it. Nothing is stored here; the values are read from the characters at the time of
 * the call.
 */
using Game.Analytics;
using Game.Characters;
using Fields = (string, object?)[];

namespace Game.Altars;

public static class AltarAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // Describes one sacrificed hero, so an upgrade that uses three heroes sends three events.
        // The plain Hero fields belong to the sacrificed one, and the Target fields to the one
        // being upgraded.
        public void ReportCharacterSacrifice(ICharacter target, ICharacter sacrificed, string gameSource)
            => analytics.Report("Sacrifice",
            [
                ("HeroId", sacrificed.BaseId), ("HeroName", sacrificed.BaseData.displayName), ("HeroUID", sacrificed.SerialId),
                ("TargetHeroId", target.BaseId), ("TargetHeroName", target.BaseData.displayName),
                ("TargetHeroUID", target.SerialId), ("GameSource", gameSource),
            ]);

        // Hero supplies only identity and rank, so both levels are added here. Dragon already
        // contains the level.
        public void ReportCharacterLevelUp(ICharacter hero, int levelsAdded, int goldSpent,
            IReadOnlyList<ICharacter> heroesUsed, int tomesUsed, bool didUseMegaTome)
            => analytics.Report("LevelUp",
            [
                .. Hero(hero), ("Level", hero.DisplayLevel), ("ActualLevel", hero.Level), ("LevelsAdded", levelsAdded), ("GoldSpent", goldSpent),
                ("XPTomesUsed", tomesUsed), ("UsedMegaXPTome", didUseMegaTome), .. Counts(heroesUsed),
            ]);

        public void ReportCharacterRankup(ICharacter hero, IReadOnlyList<ICharacter> heroesUsed, int heroSoulsUsed, bool didUseMegaHeroSoul)
            => analytics.Report("RankUp", [.. Hero(hero), ("HeroSoulsUsed", heroSoulsUsed), ("UsedMegaHeroSoul", didUseMegaHeroSoul), .. Counts(heroesUsed)]);

        // Sends the ID fields without the name and rank that Hero would add.
        public void ReportCharacterAscended(ICharacter hero)
            => analytics.Report("Ascend", ("HeroId", hero.BaseId), ("HeroUID", hero.SerialId), ("AscendLevel", hero.AscensionLevel));

        // A null rarity means that no scroll was chosen, so the upgrade was paid for with another
        // copy of the hero. A Rare scroll is reported as "RareScroll".
        public void ReportCharacterAbilityUpgraded(ICharacter hero, int goldSpent, ObjectRarity? scrollRarityUsed)
            => analytics.Report("UpgradeSkill",
                [.. Hero(hero), ("GoldSpent", goldSpent), ("ItemUsed", scrollRarityUsed is null ? "DuplicateHero" : $"{scrollRarityUsed}Scroll")]);

        public void ReportAltarUnassignCharacter(ICharacter hero, string gameSource, bool didUnassign)
            => analytics.Report("AltarUnassignHero", ("HeroUID", hero.SerialId),
                ("Hero", hero.BaseData.CharClass), ("GameSource", gameSource), ("DidUnassign", didUnassign));

        public void ReportAltarSelectedAssignedCharacter(ICharacter hero, string gameSource)
            => analytics.Report("AltarSelectAssignedHero", ("HeroUID", hero.SerialId), ("Hero", hero.BaseData.CharClass), ("GameSource", gameSource));

        public void ReportDragonLevelUp(ICharacter dragon, int levelsAdded, int goldSpent, IReadOnlyList<ICharacter> heroesUsed, int foodUsed)
            => analytics.Report("DragonLevelUp",
                [.. Dragon(dragon), ("LevelsAdded", levelsAdded), ("GoldSpent", goldSpent), ("DragonFoodUsed", foodUsed), .. Counts(heroesUsed)]);

        public void ReportDragonRankup(ICharacter dragon, int shardsSpent, int goldSpent)
            => analytics.Report("DragonRankUp", [.. Dragon(dragon), ("ShardsSpent", shardsSpent), ("GoldSpent", goldSpent)]);

        // Unlike for heroes, a missing rarity is reported as "Unknown", not as a duplicate.
        public void ReportDragonAbilityUpgraded(ICharacter dragon, int goldSpent, ObjectRarity? itemRarityUsed)
            => analytics.Report("DragonUpgradeSkill",
                [.. Dragon(dragon), ("GoldSpent", goldSpent), ("ItemUsed", itemRarityUsed is null ? "Unknown" : $"{itemRarityUsed}Tooth")]);
    }

    /// <summary>
    /// The role becomes the prefix of the field names: "Dragon" gives DragonId, DragonUID and
    /// DragonName.
    /// </summary>
    static Fields Who(string role, ICharacter one) => [($"{role}Id", one.BaseId), ($"{role}UID", one.SerialId), ($"{role}Name", one.BaseData.displayName)];
    static Fields Hero(ICharacter hero) => [.. Who("Hero", hero), ("Rank", hero.Rank)];
    static Fields Dragon(ICharacter dragon) => [.. Who("Dragon", dragon), ("Rank", dragon.Rank), ("Level", dragon.Level)];

    /// <summary>
    /// Gives one field for each rarity in the order table, even when its count is 0. Two Rare
    /// heroes give RareHeroesSacrificed = 2, and an empty list gives zeros throughout.
    /// </summary>
    static Fields Counts(IReadOnlyList<ICharacter> heroes)
        => [.. ObjectRarityExtension.OBJECT_RARITY_ORDER.Select(rarity => ($"{rarity}HeroesSacrificed", (object?)heroes.Count(hero => hero.Rarity == rarity)))];
}
