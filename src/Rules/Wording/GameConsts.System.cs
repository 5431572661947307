/*
 * Holds app-wide settings, from chat page sizes to starting resources, together with system
 * messages, server function prefixes and the rewards for new versions. The constants are compiled
 * into the code that uses them, so other assemblies must be rebuilt after a change. The messages
 * are properties that translate their key on each access. In WhatsNewFormats, GetVersionFromKey
 * extracts the version from a message key, in the form that RewardsForAppVersion expects.
 */
using Game.Players.Boosts;
using Game.Rewards;
using Infrastructure.Localization;
using Infrastructure.Versions;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class System
    {
        public const int CHAT_PREVIEW_MESSAGES_TO_LOAD = 5;
        public const int CHAT_OPEN_MESSAGES_TO_LOAD = 50;
        public const int CHAT_HISTORY_PAGE_SIZE = 50;
        /// <summary>
        /// Equals ten history pages: 10 * 50 = 500.
        /// </summary>
        public const int CHAT_MAX_CACHED_MESSAGES = 500;

        public const bool SYSTEM_TURN_FIREBASE_OFFLINE_ON_BG = true;
        public const long SYSTEM_MAX_SECONDS_DIFF_ALLOWED = 14400000;
        public const int SYSTEM_CLOUD_SAVE_INTERVAL = 120;
        public const int SYSTEM_CLOUD_MULTI_DEVICE_CHECK_INTERVAL = 600;
        public const string SYSTEM_MIN_DATA_VERSION = "0.0.1";
        public const float SYSTEM_ADJUST_BY_ASPECT_RATIO = 0.65f;
        public const int INITIAL_WOOD_AMOUNT = 2000;
        public const int INITIAL_IRON_AMOUNT = 500;

        public const string SYSTEM_AGREEMENT_PRIVACY_URL = "https://thornvale.example/privacy";
        public const string SYSTEM_AGREEMENT_TERMS_URL = "https://thornvale.example/terms";
        public const string SYSTEM_SURVEY_URL = "https://survey.thornvale.example";

        public const string UNREVEALED_TITLE = "????";

        /// <summary>
        /// Parsed once, when the class is initialized. The text must consist of two to four numbers
        /// separated by dots, otherwise the first use of the class fails.
        /// </summary>
        public static Version APP_VERSION { get; } = Version.Parse(AppVersion.Text);

        public static string SYSTEM_ERROR_DELETING_DATA => "profile.deleteAccountFailed".Translate();
        public static string SystemUpdateTitle => "Loading.UpdateAvailable".Translate();
        public static string SystemBlockMessage => "Loading.UpdateToLatest".Translate();
        public static string SystemRecommendMessage => "Loading.NewVersionAvailable".Translate();
        public static string SystemCorruptedMessage => "Loading.FailedToLoadSavedData".Translate();
        public static string PermanentlyBlockedMessage => "Loading.PermaBlocked".Translate();

        public static class Server
        {
            public const string FUNCTIONS_PREFIX = "main-";
            public const string ADMIN_FUNCTIONS_PREFIX = "admin-";
            /// <summary>
            /// The V2 prefixes start with "v2-", so a name that carries one doesn't also start with
            /// the plain prefix.
            /// </summary>
            public const string FUNCTIONS_PREFIX_V2 = "v2-main-";
            public const string ADMIN_FUNCTIONS_PREFIX_V2 = "v2-admin-";
        }

        public static class Data
        {
            public const int SYSTEM_LOCAL_SAVE_INTERVAL = 1;
        }

        /// The keys of the messages that tell the player about new versions of the game, and the rewards that these messages contain.
        public static class WhatsNewFormats
        {
            /// <summary>
            /// Must not contain a hyphen, because GetVersionFromKey splits the key there and
            /// compares the first part with this text. WHATS_NEW_FORMAT repeats it, so the two have
            /// to change together.
            /// </summary>
            public const string WHATS_NEW_BASE_KEY = "whatsnew";
            public const string WHATS_NEW_FORMAT = "whatsnew-{0}";

            /// <summary>
            /// "whatsnew-4.0.0" is split into "whatsnew" and "4.0.0" and gives "4.0.0". Parts after
            /// a second hyphen are ignored. A null key, a key without a hyphen or one with a
            /// different first part gives null, while "whatsnew-" gives an empty text.
            /// </summary>
            public static string? GetVersionFromKey(string? key) => key?.Split('-') is [WHATS_NEW_BASE_KEY, var version, ..] ? version : null;

            /// <summary>
            /// The version is compared as text, so "4.0" isn't "4.0.0" and gets the default of 10
            /// diamonds. No version results in an empty array, so whether a reward is due must be
            /// decided by the caller.
            /// </summary>
            public static PlayerReward[] RewardsForAppVersion(string appVersion) => appVersion switch
            {
                "1.0.2" => [PlayerReward.PlayerXpBoostReward(XpBoostType.HOURS_24)],
                "1.1.8" => [Item(ITEM_ID_REWARDS_BOOSTER_2X, 10), Item(ITEM_ID_REWARDS_BOOSTER_5X, 1)],
                "3.4.13" => [Item(ITEM_ID_SEASONAL_BOSS_CURRENCY, 5), new(RewardType.diamond, 10)],
                "4.0.0" =>
                [
                    Item(IRON_ITEM_ID, 500), Item(WOOD_ITEM_ID, 2000), Item(ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN, 30),
                    Item(ITEM_ID_CONSTRUCTION_SPEEDUP_5_MIN, 5), Item(ITEM_ID_CONSTRUCTION_SPEEDUP_1_HOUR, 1),
                ],
                _ => [new(RewardType.diamond, 10)],
            };

            /// <summary>
            /// Takes the id first, while the PlayerReward constructor takes the amount first. Both
            /// are numbers, so the compiler wouldn't notice a swap.
            /// </summary>
            static PlayerReward Item(int itemId, int amount) => new(RewardType.item, amount, itemId);
        }
    }
}
