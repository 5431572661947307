/*
 * Builds localized titles and descriptions for news about summons, sales, shard pools, boosted
 * heroes and passes. Each nested class covers one kind of news, and its methods pass a translation
 * key and named placeholder values to Translate. The placeholder names must match those in the
 * translated texts. Nothing is stored here, so a text is in the language that applies when the
 * method is called. Where a hero's or rarity's name is styled, this happens before it is inserted
 * into the sentence.
 */
using Game.Characters;
using Game.Passes;
using Infrastructure.Enums;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.General;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Texts for the news dialog in the kingdom, which announces events such as a new cycle of a pass.
    public static class NewsAnnouncement
    {
        /// The text that tells when an event takes place. The times are timestamps in milliseconds.
        public static string GetScheduleText(long startTime, long endTime) => Schedule("News.ScheduledText", startTime, endTime);

        public static class SummonExtraHero
        {
            public static string GetDescription(string summonName) => "News.SummonExtraHero.Desc".Translate(("summonName", summonName));
        }

        public static class MultiSummonSale
        {
            public static string TITLE(int multiSummonBaseAmount) => "News.MultiSummonSale.Title".Translate(("multiSummonBaseAmount", multiSummonBaseAmount));

            /// <summary>
            /// The noun is translated separately and inserted as "summons". Only a saleBonus of
            /// exactly 1 selects the singular key; 0, 2 and higher use the plural.
            /// </summary>
            public static string DESCRIPTION(int multiSummonBaseAmount, string summonName, int saleBonus) => "News.MultiSummonSale.Body".Translate(
                ("multiSummonBaseAmount", multiSummonBaseAmount), ("summonName", summonName), ("saleBonus", saleBonus),
                ("summons", (saleBonus == 1 ? "News.Summon" : "News.Summons").Translate()));
        }

        public static class SummonRarity
        {
            public static string GetDescription(string summonName, (ObjectRarity? Top, ObjectRarity? Second) rarities, bool isDragon)
            {
                // Without a top rarity, the name is taken from WithoutTopRarity for Legendary, so
                // the sentence never lacks one. A second rarity is appended with the translated
                // "General.And" and no added spaces, so that translation must bring its own.
                var named = RarityNameWithStyle(rarities.Top ?? WithoutTopRarity(ObjectRarity.Legendary));
                if (rarities.Second is { } second) named += "General.And".Translate() + RarityNameWithStyle(second);
                return (isDragon ? "News.SummonRarity.Desc.Dragon" : "News.SummonRarity.Desc").Translate(("summonName", summonName), ("rarityString", named));
            }
        }

        public static class ShardPoolEvent
        {
            public static string GetTitle(string heroName) => "News.ShardPoolEvent.Title".Translate(("heroName", heroName));

            public static string GetDescription(string heroName, ObjectRarity rarity, int shardsAmount)
                => "News.ShardPoolEvent.Desc".Translate(("heroNameWithStyle", WrapInRarityStyle(heroName, rarity)), ("shardsAmount", shardsAmount));
        }

        public static class BoostedHeroEvent
        {
            public static string GetTitle(int chance, bool isDragon)
                => (isDragon ? "News.BoostedHeroEvent.Title.Dragon" : "News.BoostedHeroEvent.Title").Translate(("chance", chance));

            /// <summary>
            /// The first paragraph has a variant for dragons, the second doesn't. The second
            /// follows after an empty line, and only if the event ends with a successful summon.
            /// Both get the same values, so either can use the hero's name and the multiplier.
            /// </summary>
            public static string GetDescription(string heroName, ObjectRarity rarity,
                int weightMultiplier, bool shouldEventContinueAfterSuccessfulSummon, bool isDragon)
            {
                PlaceholderValue[] values = [("heroNameWithStyle", WrapInRarityStyle(heroName, rarity)), ("weightMultiplier", weightMultiplier)];
                var text = (isDragon ? "News.BoostedHeroEvent.Desc.Dragon" : "News.BoostedHeroEvent.Desc").Translate(values);
                return shouldEventContinueAfterSuccessfulSummon ? text : $"{text}\n\n{"News.BoostedHeroEvent.Description2".Translate(values)}";
            }
        }

        public static class GuaranteedHeroEvent
        {
            /// <summary>
            /// Reuses the tooltip's text, so a change there also changes the news. The tooltip
            /// expects brewName second, not last; both names are strings, so the compiler wouldn't
            /// notice if they were swapped.
            /// </summary>
            public static string GetDescription(string heroName, ObjectRarity rarity, int total, string brewName)
                => BoostedSummon.GuaranteedHeroTooltipDesc(heroName, brewName, rarity, total);
        }

        public static class PassCycle
        {
            /// <summary>
            /// A new pass type needs a case both here and in Description. Without one, it ends in
            /// UnhandledEnumValue, which is given an empty text.
            /// </summary>
            public static string Title(PassType passType, int season) => passType switch
            {
                PassType.BattlePass => "News.BattlePassCycle.Title".Translate(("season", season)),
                PassType.DragonPass => "News.DragonPassCycle.Title".Translate(("season", season)),
                PassType.ForgePass => "News.ForgePassCycle.Title".Translate(("season", season)),
                _ => SwitchCaseUtils.UnhandledEnumValue(passType, ""),
            };

            public static string Description(PassType passType) => passType switch
            {
                PassType.BattlePass => "News.BattlePassCycle.Desc".Translate(),
                PassType.DragonPass => "News.DragonPassCycle.Desc".Translate(),
                PassType.ForgePass => "News.ForgePassCycle.Desc".Translate(),
                _ => SwitchCaseUtils.UnhandledEnumValue(passType, ""),
            };
        }
    }
}
