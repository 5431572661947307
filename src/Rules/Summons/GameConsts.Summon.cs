/*
 * Collects constants and small text builders for summons: the notification count, numbers per
 * rarity, the texts about guaranteed heroes and the names for analytics. The text builders fill
 * the named placeholders of translated texts and keep no state. MERCY_TEXT_FOR_RARITY builds on
 * MERCY_PROMISE, so a change to the promise also shows in the longer text.
 */
using Game.Characters;
using Infrastructure.Enums;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class TavernScreen
    {
        /// <summary>
        /// Caps the text at two digits and a plus sign: 99 gives "99", while 100 and above give
        /// "99+".
        /// </summary>
        public static string SummonsNotificationText(int count) => count < 100 ? $"{count}" : "99+";
    }

    public static class Summon
    {
        public const int SUMMON_TUTORIAL_HERO_ID = 192;
        public const int NEW_LEGENDARY_WEIGHT_MULTIPLIER = 5;

        /// <summary>
        /// Legendary heroes count 5 and the four lower rarities 1. They are listed by name, so a
        /// rarity added later goes to the helper for unhandled values, together with the number 1,
        /// until it gets its own case.
        /// </summary>
        public static int GetSummonDupeCountPerRarity(ObjectRarity rarity) => rarity switch
        {
            ObjectRarity.Legendary => 5,
            ObjectRarity.Common or ObjectRarity.Uncommon or ObjectRarity.Rare or ObjectRarity.Epic => 1,
            _ => SwitchCaseUtils.UnhandledEnumValue(rarity, 1),
        };

        public static string GET_MORE_SUMMON_TITLE(string itemName) => "GetMore.SummonTitle".Translate(("itemName", itemName));

        public static class StatsDialog
        {
            /// <summary>
            /// Puts the promise on the first line and the progress on the second. The total is
            /// translated first and then inserted into the progress text as a finished phrase, so
            /// "totalSummons" stands for a number in the inner text but for that phrase in the
            /// outer one.
            /// </summary>
            public static string MERCY_TEXT_FOR_RARITY(ObjectRarity rarity, int guarantee, int currentSummonCount)
            {
                var total = "SummonInfo.MercyTotalSummons".Translate(("totalSummons", guarantee));
                return MERCY_PROMISE(rarity, guarantee) + "\n"
                    + "SummonInfo.MercyTextSummonsMade".Translate(("summonCount", currentSummonCount), ("totalSummons", total));
            }

            /// <summary>
            /// The style's name comes from the enum name in lower case, so Legendary uses the style
            /// "legendary", and renaming an enum member would change the style that is looked up.
            /// Invariant lowering keeps it the same in every system language, while the visible
            /// name is translated.
            /// </summary>
            public static string MERCY_PROMISE(ObjectRarity rarity, int guarantee) => "SummonInfo.MercyTextGuarantee".Translate(
                ("rarityText", $"<style=\"{rarity.ToString().ToLowerInvariant()}\">{rarity.Translate()}</style>"), ("guarantee", guarantee));

            /// <summary>
            /// Inserts the character's name as it is given, without the rarity style that
            /// MERCY_PROMISE adds.
            /// </summary>
            public static string MERCY_FEATURED_TEXT(string characterName, int guarantee)
                => "SummonInfo.MercyTextFeatured".Translate(("characterName", characterName), ("guarantee", guarantee));
        }

        /// The names that analytics events use for the sources of rewards and for what diamonds are spent on.
        public static class Analytics
        {
            public const string GAME_SOURCE_NEW = "New Game";
            public const string GAME_SOURCE_STORY = "Story";
            public const string GAME_SOURCE_SUMMON_DIAMONDS = "SummonDiamonds";
            public const string GAME_SOURCE_SUMMON_BREW = "SummonBrew";
            public const string GAME_SOURCE_SUMMON_FREE = "SummonFree";
            public const string GAME_SOURCE_SUMMON_AD = "SummonAd";
            public const string GAME_SOURCE_SUMMON_SHARDS = "SummonWithShards";
            public const string GAME_SOURCE_SUMMON_EXTRA = "Summon";
            public const string SUMMON_RESULT_HERO = "Hero";
            /// <summary>
            /// Differs from GAME_SOURCE_SUMMON_EXTRA only by its small first letter, so a
            /// comparison that ignores case would mix up the two.
            /// </summary>
            public const string DIAMOND_SINK_SUMMON = "summon";
            /// <summary>
            /// The value doesn't follow the constant's name, so search for "ArenaRefresh" when
            /// looking for this sink in analytics data.
            /// </summary>
            public const string DIAMOND_SINK_RUZORI = "ArenaRefresh";
            public const string DIAMOND_SINK_TOWERS_ARENA = "TowersArenaRefresh";
            public const string GAME_SOURCE_CALENDAR = "DailyCalendar";
            public const string GAME_SOURCE_RECRUIT_FRACTIONED = "RecruitFractioned";
            public const string GAME_SOURCE_CAMPAIGN_STAGE = "CampaignStage";
            public const string GAME_SOURCE_DUNGEON_STAGE = "DungeonStage";
            public const string GAME_SOURCE_PHANTOM_PORTAL_STAGE = "PhantomBattle";
            public const string GAME_SOURCE_ARENA_BATTLE = "ArenaBattle";
        }
    }
}
