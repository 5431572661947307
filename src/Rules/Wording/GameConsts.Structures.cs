/*
 * Groups the constants and composed texts of several features, such as the training grounds, the
 * pillars and the daily diamonds, in one nested class per feature. Texts are put together on
 * request from translated parts, with colours from InColor and icons from InlineSprites. The
 * classes keep no state that changes, so their members can be called in any order.
 */
using Game.Characters;
using Game.StaticData.Colors;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class TrainingGrounds
    {
        public const int SLOTS = 5;

        /// <summary>
        /// The name "characterName" must match the placeholder in the localized text.
        /// </summary>
        public static string LockDialogText(ICharacter character) => "General.RemoveFromTrainingGrounds".Translate(("characterName", character.DisplayName));

        public static class SlotDialogs
        {
            public static string GetUpgradeDescriptionText(int minXp, int maxXp) => Describe(minXp, maxXp, "TrainingGrounds.UpgradeDescription");
            public static string GetUnlockDescriptionText(int minXp, int maxXp) => Describe(minXp, maxXp, "TrainingGrounds.UnlockDescription");

            /// <summary>
            /// Puts the hourly XP, "10 - 20" for 10 and 20, above an empty line and the text of the
            /// key. The numbers are neither ordered nor checked here, so callers pass the smaller
            /// one first.
            /// </summary>
            static string Describe(int minXp, int maxXp, string key)
                => $"<style=OutlinedFat>{InColor("reward-player-xp", "TrainingGrounds.XpPerHour".Translate(("xp", $"{minXp} - {maxXp}")))}</style>\n\n{key.Translate()}";
        }

        public static class Analytics
        {
            public const string DIAMOND_SINK_UNLOCK_SLOT = "TrainingGroundsUnlockSlot", DIAMOND_SINK_UPGRADE_SLOT = "TrainingGroundsUpgradeSlot";
        }
    }

    public static class PillarsOfPower
    {
        /// <summary>
        /// InColor puts this behind "colorlib:", so it has to be a key of the colour library and
        /// not a colour value.
        /// </summary>
        const string SHINY = "text-shiny-yellow";

        public static string GetDescriptionText(ModifierType modifierType, CharacterClasses characterClass, string bonusText)
        {
            var stat = modifierType.ToStatType();
            // Logs and carries on: the text is still built, without an icon and with the
            // modifier's enum name in place of the stat's short name.
            if (stat is null) VududuzLogger.LogReportedError($"Unhandled modifier type: {modifierType}");
            // BaseStatSpriteName gives only a name, so InlineFormat has to add the markup. A null
            // icon adds nothing to the concatenation below.
            var icon = InlineSprites.BaseStatSpriteName(modifierType) is { } sprite ? InlineSprites.InlineFormat(sprite) : null;
            return "Pillars.UpgradeStatInfo".Translate(
                ("statString", icon + InColor(SHINY, stat is { } known ? Characters.CharacterCard.StatToShortString(known) : $"{modifierType}")),
                ("classString", InlineSprites.ClassSpriteName(characterClass) + InColor(ColorsLibraryConsts.Character.ColorKeyForClass(characterClass), characterClass.Translate())),
                ("bonusString", InColor(SHINY, bonusText)));
        }
    }

    public static class DailyDiamonds
    {
        /// <summary>
        /// ORDERED_PACK_IDS, PackTitleText and PackIdToSerialId all list these ids, so a new pack
        /// needs an entry in each of them.
        /// </summary>
        public const string BASIC_PACK_ID = "client.diamonds.daily.10", PREMIUM_PACK_ID = "client.diamonds.daily.30";
        public const int BASIC_PACK_SERIAL_ID = 4, PREMIUM_PACK_SERIAL_ID = 5;
        public const int CHARACTER_ID = 301, MAX_DIAMOND_MINE_LEVEL = 3;
        public const string FREE_DIAMOND_ANALYTICS_ID = "DailyDiamondsFree", FREE_AD_DIAMOND_ANALYTICS_ID = "DailyDiamondsAd";
        public const string ANALYTICS_ID = "dailyDiamondsPack", GAME_SOURCE = "freeDiamondMine";

        public static IReadOnlyList<string> ORDERED_PACK_IDS { get; } = [BASIC_PACK_ID, PREMIUM_PACK_ID];

        /// <summary>
        /// Null for an unknown pack, so the caller has to handle a missing title.
        /// </summary>
        public static string? PackTitleText(string packDataID) => packDataID switch
        {
            BASIC_PACK_ID => "DailyDiamonds.PackBasic".Translate(),
            PREMIUM_PACK_ID => "DailyDiamonds.PackPremium".Translate(),
            _ => null,
        };

        /// <summary>
        /// An unknown pack gives 0, which is the serial id of neither pack.
        /// </summary>
        public static int PackIdToSerialId(string packDataID) => packDataID switch
        {
            BASIC_PACK_ID => BASIC_PACK_SERIAL_ID,
            PREMIUM_PACK_ID => PREMIUM_PACK_SERIAL_ID,
            _ => 0,
        };

        public static class LocalNotifications
        {
            public const string MINE_FULL_ID = "daily_diamonds_mine_full";
        }
    }

    public static class Rovuvode
    {
        /// <summary>
        /// Uses the full translated word for the level, while StageShortTitle uses the short label
        /// and leaves out the colon.
        /// </summary>
        public static string StageTitle(string dungeonName, int levelNumber) => $"{dungeonName.With(':')} {"General.Level".Translate()} {levelNumber}";
        public static string StageShortTitle(string dungeonName, int levelNumber) => $"{dungeonName} {GeneralStrings.LevelShort} {levelNumber}";
    }

    public static class Time
    {
        public const int FUTURE_SAFETY_MARGIN_MS = 500;

        /// <summary>
        /// A property because the text is translated on each access, which a constant couldn't do.
        /// </summary>
        public static string TOMORROW => "General.Tomorrow".Translate();
    }
}
