/*
 * Holds the limits, analytics names and translated texts of the arenas, grouped in nested classes
 * of GameConsts. Numbers and names are constants, while the texts are properties that call
 * Translate at each read, so no translation is kept here. Schedule and Whole at the end are
 * private helpers that turn two timestamps into one schedule text; nested classes such as
 * RuzOriArena can call them.
 */
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Texts that both arenas use.
    public static class RuzOri
    {
        public const int EMPTY_PARTY_CHAR_ID = 5, BOT_BATTLE_SERVER_ID = -999, LEADERBOARD_RECORDS_COUNT = 100;
        /// <summary>
        /// Analytics names stay untranslated, so that an event has the same name in each language.
        /// Renaming one would split its data between two names.
        /// </summary>
        public const string ANALYTICS_ARENA_NAME = "RuzOri";
        public const string ANALYTICS_EVENT_REFRESH_ERROR = "RuzOriRefreshError";
        public const string ANALYTICS_EVENT_START_BATTLE_ERROR = "RuzOriBattleStartError";
        public const string ANALYTICS_EVENT_END_BATTLE_ERROR = "RuzOriBattleEndError";
        public const string ANALYTICS_EVENT_MEW_TWO_SCREEN_STATS_UPDATE = "RuzOriScreenStatsUpdate";

        public static string CycleEndedError => "Arena.CycleEndedError".Translate();
        public static string NoInternetConnection => "Arena.NoConnectionTryAgain".Translate();
        public static string ServerErrorSupportNotified => "Arena.ServerErrorSupportNotified".Translate();
        public static string ServerErrorSupportNotifiedTitle => "Arena.ServerErrorSupportNotifiedTitle".Translate();

        public static class LocalNotifications
        {
            public static class GuildBossCycleEnded
            {
                /// <summary>
                /// The id is the same in each language, while title and message are translated when
                /// read.
                /// </summary>
                public const string NOTIFICATION_ID = "guild_boss_cycle_ended";

                public static string TITLE => "LocalNotifications.GuildBoss.Title".Translate();
                public static string MESSAGE => "LocalNotifications.GuildBoss.Message".Translate();
            }
        }
    }

    public static class TowersArena
    {
        /// <summary>
        /// Separate from the equal limit in RuzOri: changing one leaves the other at 100.
        /// </summary>
        public const int LEADERBOARD_RECORDS_COUNT = 100;
        public const string ANALYTICS_ARENA_NAME = "TowersArena";
        public const string ANALYTICS_EVENT_REFRESH_ERROR = "TowersArenaRefreshError";
        public const string ANALYTICS_EVENT_START_BATTLE_ERROR = "TowersArenaBattleStartError";
        public const string ANALYTICS_EVENT_END_BATTLE_ERROR = "TowersArenaBattleEndError";
        public const string ANALYTICS_EVENT_TOWERS_ARENA_SCREEN_STATS_UPDATE = "TowersArenaScreenStatsUpdate";
    }

    public static class RuzOriArena
    {
        /// The text for a period between two timestamps in milliseconds.
        public static string GetScheduleText(long startTime, long endTime) => Schedule("ArenaScreen.ScheduledText", startTime, endTime);
    }

    public static class ArenaValues
    {
        public const int MINUTES_TO_REAUTH = 15;
        /// <summary>
        /// The limits lie 0.025 to either side of 1. As a factor, they turn 1,000 into 975 to
        /// 1,025.
        /// </summary>
        public const float RANDOM_POWER_RANGE_MIN = 0.975f, RANDOM_POWER_RANGE_MAX = 1.025f;
        public const int RANDOM_PLAYERS_TO_FETCH = 20, RANK_START_VALUE = 500;
        public const int FREE_NAME_CHANGES = 1, DIAMONDS_FOR_NAME_CHANGE = 10;

        public static string ARENA_NA_BLOCKED_TEXT => "Arena.Offline.Blocked".Translate();
        public static string ARENA_NA_GENERAL_TEXT => "Arena.Offline.General".Translate();
        public static string ARENA_PLAYER_OFFLINE_TEXT => "Arena.Offline.NoInternet".Translate();

        public static class Inbox
        {
            public const int MAX_INBOX_QUICK_REWARDS_AMOUNT = 5, INBOX_MESSAGES_FETCH_RETRY_COUNT = 3;
        }
    }

    /// <summary>
    /// The translated text refers to the dates by the names startTime and endTime. Both pass
    /// through Whole, so that a line can't break inside a date, only in the text around it.
    /// </summary>
    static string Schedule(string key, long startTime, long endTime) => key.Translate(("startTime", Whole(startTime)), ("endTime", Whole(endTime)));

    /// Formats a date with non-breaking spaces.
    static string Whole(long time) => TimeFormatter.GetFullDateDescription(time).Replace(' ', '\u00A0');
}
