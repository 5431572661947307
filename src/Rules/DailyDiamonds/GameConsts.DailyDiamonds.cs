/*
 * Names the packs, limits and sources of the daily diamonds, and maps the ID of a pack to its
 * title and serial ID.
 */
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class DailyDiamonds
    {
        public const string BASIC_PACK_ID = "client.diamonds.daily.10", PREMIUM_PACK_ID = "client.diamonds.daily.30";
        public const int BASIC_PACK_SERIAL_ID = 4, PREMIUM_PACK_SERIAL_ID = 5;
        /// <summary>
        /// Level 0 is the locked mine, so a maximum of 3 means four levels in the economy data.
        /// </summary>
        public const int CHARACTER_ID = 301, MAX_DIAMOND_MINE_LEVEL = 3;
        public const string FREE_DIAMOND_ANALYTICS_ID = "DailyDiamondsFree", FREE_AD_DIAMOND_ANALYTICS_ID = "DailyDiamondsAd";
        public const string ANALYTICS_ID = "dailyDiamondsPack", GAME_SOURCE = "freeDiamondMine";

        /// <summary>
        /// The validator checks the packs in this list, and the manager reacts only to updates of
        /// these. A pack that is added here needs a case in both switches below.
        /// </summary>
        public static IReadOnlyList<string> ORDERED_PACK_IDS { get; } = [BASIC_PACK_ID, PREMIUM_PACK_ID];

        public static string? PackTitleText(string packDataID) => packDataID switch
        {
            BASIC_PACK_ID => "DailyDiamonds.PackBasic".Translate(),
            PREMIUM_PACK_ID => "DailyDiamonds.PackPremium".Translate(),
            _ => null,
        };

        /// <summary>
        /// An unknown pack gives 0 here, but null as its title.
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
}
