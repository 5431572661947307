/*
 * Holds general constants and short interface texts: starting values, fade delays, button labels,
 * unlock hints and the quick battle count. The texts are properties or methods that look up their
 * key at each use, so no translated string is stored here. Word lists are handed to PhraseGrammar,
 * and rarity names are wrapped in rich text style tags.
 */
using Game.Characters;
using Game.Wording.Abilities;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class General
    {
        public const int PLAYER_START_GOLD = 0;
        public const int PLAYER_START_DIAMONDS = 0;
        public const int BASE_XP_PLAYER = 1000;
        public const float FADE_BACKGROUND_INTO_VIEW_DELAY_SECONDS = 0.1f;
        public const float FADE_SHOP_SECTION_INTO_VIEW_DELAY_SECONDS = 0.2f;

        /// <summary>
        /// The style tag takes the name of the enum value, not its translation, so a style of
        /// exactly that name must exist for each rarity passed in.
        /// </summary>
        public static string WrapInRarityStyle(string text, ObjectRarity rarity) => $"<style={rarity}>{text}</style>";
        /// <summary>
        /// Capitals are applied before wrapping, so that only the visible name changes and the
        /// style name in the tag keeps its case.
        /// </summary>
        public static string RarityNameWithStyle(ObjectRarity rarity) => WrapInRarityStyle(rarity.Translate().InCapitals(), rarity);

        /// <summary>
        /// Whole-number division drops the rest of a second: 61,999 ms is shown as 61 seconds, not
        /// rounded up to 62.
        /// </summary>
        public static class CompletionStats
        {
            /// The text for the shortest time in which the player has won a stage. timeTaken is in milliseconds.
            public static string BestTime(long timeTaken)
                => "Completion.BestTime".Translate(("TimeTaken", TimeFormatter.DigitalClockFormatter(timeTaken / 1000)));
        }
    }

    public static class GeneralStrings
    {
        public static string Commas(IEnumerable<string> words) => PhraseGrammar.Commas(words);
        public static string And(IEnumerable<string> words) => PhraseGrammar.And(words);

        /// Combines two words, for example "Epic hero". Languages without spaces between words omit the space.
        public static string Pair(string first, string second) => Texts.Language.IsWrittenWithoutBlanks() ? first + second : $"{first} {second}";

        public static string LevelShort => "LevelShort".Translate();
        public static string FreeUpper => Upper("General.Free");
        public static string GuaranteedUpper => Upper("General.Guaranteed");
        public static string BoostedUpper => Upper("General.Boosted");
        public static string Retry => "General.Retry".Translate();
        /// <summary>
        /// The exclamation mark is added in code through With, so the translation of the key should
        /// not bring its own.
        /// </summary>
        public static string NewHero => "General.Hero".Translate().With('!');
        public static string NewDragon => "Role.Dragon".Translate().With('!');
        public static string Locked => "General.Locked".Translate();
        public static string ComingSoon => $"{"General.ComingSoon".Translate()}...";
        public static string Go => "General.Go".Translate();
        public static string Claim => "General.Claim".Translate();
        public static string Completed => "General.Completed".Translate();
        public static string ClaimedUpper => Upper("General.Claimed");
        public static string Ok => "General.Ok".Translate();
        public static string Refresh => "General.Refresh".Translate();
        public static string Pack => "General.Pack".Translate();
        public static string Close => "General.Close".Translate();
        public static string NotAvailableShort => "General.NotAvailableShort".Translate();
        public static string ConfirmCapitalized => Upper("General.Confirm");
        public static string AttentionCapitalized => Upper("General.Attention");
        public static string EditCapitalized => Upper("General.Edit");
        public static string Remove => "General.Remove".Translate();
        public static string NoConnectionCapitalized => Upper("General.NoConnection");
        public static string ConnectionFailed => "General.ConnectionFailedMessage".Translate();
        public static string CancelCapitalized => Upper("General.Cancel");
    }

    public static class UnlockValues
    {
        public static string UnlocksNormalCase(int playerLevel) => "Unlocks.AtPlayerLevel".Translate(("level", playerLevel));
        /// <summary>
        /// Episode and stage fill a single placeholder named stageNumber: episode 2 and stage 5
        /// give "2-5".
        /// </summary>
        public static string LockedKingdomStructureText(int episodeNumber, int stageNumber)
            => "Unlocks.Story".Translate(("stageNumber", $"{episodeNumber}-{stageNumber}"));
    }

    public static class Time
    {
        /// <summary>
        /// In milliseconds, so half a second.
        /// </summary>
        public const int FUTURE_SAFETY_MARGIN_MS = 500;

        public static string TOMORROW => "General.Tomorrow".Translate();
    }

    public static class QuickBattle
    {
        /// <summary>
        /// The number is passed as a placeholder value, not joined to the text, so each translation
        /// decides where it stands.
        /// </summary>
        public static string EnemiesDefeated(int count) => "QuickBattle.EnemiesDefeated".Translate(("count", count));
    }
}
