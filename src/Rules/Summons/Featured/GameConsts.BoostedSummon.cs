/*
 * Builds the translated titles and tooltip texts of summon events from values that the callers
 * pass in, and keeps no state between calls. The methods look up a text key with Translate and
 * fill its named placeholders, so a placeholder renamed here must also be renamed in the
 * translations. Longer tooltips are put together from several translated texts, joined by a space
 * or a blank line. The two methods for boosted rarities share WithoutTopRarity, which logs an
 * error and still gives them a general text to show.
 */
using Game.Characters;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.General;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class BoostedSummon
    {
        public const int FEATURED_HERO_SUMMON_MAX_COMPOUNDED_MULTIPLIER = 4;
        public const string FACTION_ANALYTICS_NAME = "Faction", EXTRA_HERO_ANALYTICS_NAME = "ExtraLegendary", MULTI_SUMMON_SALE_ANALYTICS_NAME = "Sale10x";
        public const string BOOSTED_HERO_ANALYTICS_NAME = "BoostedHero",
            GUARANTEED_HERO_ANALYTICS_NAME = "GuaranteedHero", SHARD_POOL_ANALYTICS_NAME = "ShardPool";

        /// <summary>
        /// The order of the cases matters little, but a missing top rarity does: (null, Epic) gets
        /// the general title, just like (null, null). Legendary with Epic joins the texts of
        /// "Rarity.Legendary" and "Rarity.Epic" with a slash in one placeholder, so the same key
        /// serves for one rarity and for two.
        /// </summary>
        public static string BoostedRarityTitle((ObjectRarity? Top, ObjectRarity? Second) rarities) => rarities switch
        {
            ({ } top, { } second) => "Summon.Boost".Translate(("rarity", $"{Upper($"Rarity.{top}")}/{Upper($"Rarity.{second}")}")),
            ({ } top, null) => "Summon.Boost".Translate(("rarity", Upper($"Rarity.{top}"))).With('!'),
            _ => WithoutTopRarity("Summon.BoostedSummon".Translate()),
        };

        /// <summary>
        /// Unlike the title, this uses a separate key for two rarities, with a placeholder for
        /// each, so that translators can word the sentence around both. The dragon flag only
        /// selects the key; the general text for a missing top rarity ignores it.
        /// </summary>
        public static string BoostedRarityTooltipText((ObjectRarity? Top, ObjectRarity? Second) rarities, bool isDragon) => rarities switch
        {
            ({ } top, { } second) => (isDragon ? "SummonEventTooltip.RarityBoostTextMultiple.Dragon" : "SummonEventTooltip.RarityBoostTextMultiple")
                .Translate(("rarity", GetBoostedRarityTooltipText(top)), ("secondaryRarity", GetBoostedRarityTooltipText(second))),
            ({ } top, null) => (isDragon ? "SummonEventTooltip.RarityBoostText.Dragon" : "SummonEventTooltip.RarityBoostText")
                .Translate(("rarity", GetBoostedRarityTooltipText(top))),
            _ => WithoutTopRarity("SummonEventTooltip.BoostedSummon".Translate()),
        };

        /// <summary>
        /// Puts the rarity's name into a text key, so a number outside the enum, such as 99, would
        /// ask for the key "SummonEventTooltip.Rarity99". The check throws instead of looking up
        /// such a key.
        /// </summary>
        public static string GetBoostedRarityTooltipText(ObjectRarity rarity) => Enum.IsDefined(rarity)
            ? WrapInRarityStyle(Upper($"SummonEventTooltip.Rarity{rarity}"), rarity)
            : throw new ArgumentOutOfRangeException(nameof(rarity), rarity, null);

        /// The title of a summon event that raises the chance for heroes of a faction. The extended one contains the faction's name in normal letters instead
        /// of capitals.
        public static string FactionBoostTitle(CharacterFaction faction, float boostFactor, bool isExtended)
            => (isExtended ? "Summon.FactionBoostTitleExt" : "Summon.FactionBoostTitle").Translate(
                ("boostedFaction", isExtended ? faction.Translate() : faction.Translate().InCapitals()), ("boostFactor", boostFactor.ToGameString()));

        /// <summary>
        /// Writes the faction in capitals, like the short title and unlike the extended one, and
        /// colours only its name.
        /// </summary>
        public static string BoostedFactionTooltipText(CharacterFaction faction, float boost, string color)
            => "SummonEventTooltip.FactionBoostText".Translate(("boost", boost.ToGameString()), ("faction", InColor(color, faction.Translate().InCapitals())));

        public static string MultiSummonSaleTooltipTitle(int summonsAmount)
            => "SummonEventTooltip.MultiSummonSaleText".Translate(("summonsAmount", summonsAmount));

        /// <summary>
        /// Joins two sentences that are translated separately: the first receives only the number
        /// of summons, the second only the bonus.
        /// </summary>
        public static string MultiSummonSaleTooltipDescription(int summonsAmount, int saleBonus)
            => "SummonEventTooltip.MultiSummonSaleDesc1".Translate(("summonsAmount", summonsAmount)) + " "
                + "SummonEventTooltip.MultiSummonSaleDesc2".Translate(("saleBonus", saleBonus));

        /// Explains the increased chance of a featured hero. For legendary heroes, also tells that it grows and is kept for their next event.
        public static string BoostedHeroTooltipDesc(
            string heroName, ObjectRarity rarity, int multiplier, int maximumMultiplier, bool shouldEventContinueAfterSuccessfulSummon, bool isDragon)
        {
            // All the texts below share these values, so each translation can use any of the three
            // placeholders. The hero's name is already styled here and must not be wrapped again.
            PlaceholderValue[] values = [("heroName", WrapInRarityStyle(heroName, rarity)), ("multiplier", multiplier), ("maxMultiplier", maximumMultiplier)];
            var text = (isDragon ? "SummonEventTooltip.HeroBoostText.Dragon" : "SummonEventTooltip.HeroBoostText").Translate(values);
            if (!isDragon && rarity == ObjectRarity.Legendary)
            {
                // Once the multiplier has reached its maximum, as with 4 of 4, the sentence about
                // growth is left out and only the one about carrying over remains. The separating
                // space belongs to the growth sentence, so none is left at the start of the
                // paragraph.
                var growth = multiplier < maximumMultiplier ? $"{"SummonEventTooltip.HeroBoost.IncreasedBoostText".Translate(values)} " : "";
                text += $"\n\n{growth}{"SummonEventTooltip.HeroBoost.CarryOverText".Translate(values)}";
            }
            // The last paragraph is added only if the event doesn't continue after the featured
            // hero has been summoned.
            return shouldEventContinueAfterSuccessfulSummon ? text : $"{text}\n\n{"SummonEventTooltip.HeroBoostText2".Translate(values)}";
        }

        public static string ShardPoolTooltipDesc(string heroName, ObjectRarity rarity, int shardsAmount)
            => "SummonEventTooltip.ShardPoolText".Translate(("heroName", WrapInRarityStyle(heroName, rarity))) + "\n\n"
                + "SummonEventTooltip.ShardPoolText2".Translate(("shardsAmount", shardsAmount));

        /// <summary>
        /// The styled name goes into "heroNameWithStyle" here, not into "heroName" as in the other
        /// hero texts, so translations can't be copied between them unchanged.
        /// </summary>
        public static string GuaranteedHeroTooltipDesc(string heroName, string brewName, ObjectRarity rarity, int total)
            => "SummonEventTooltip.GuaranteedHeroText".Translate(("total", total),
                ("heroNameWithStyle", WrapInRarityStyle(heroName, rarity)), ("brewName", brewName));
    }

    /// <summary>
    /// Returns the given text after logging, so that a missing rarity leaves the player with a
    /// general text rather than an exception. The switches call it only in their last case, so
    /// nothing is logged for valid rarities.
    /// </summary>
    static T WithoutTopRarity<T>(T instead)
    {
        VududuzLogger.LogError("Top rarity is null in BoostedSummon.BoostedRarityTitle()");
        return instead;
    }
}
