/*
 * Holds the limits for rewarded advertisements: the day they begin, how often a placement may be
 * used, and how rewards are recovered after an interruption. Both per-placement methods read one
 * switch in Rule, so a new placement needs a case there. Recovery adds its own limits, setting
 * names and result names, and a signing key that is created on first read and then kept in the
 * device settings.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using Infrastructure.Device;
using Infrastructure.Logging;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class RewardedAd
    {
        public const int MIN_PLAYING_DAYS_TO_ALLOW_ADS = 7;
        public const string DOUBLE_REWARD_AD_SOURCE = "DoubleRewardAd";
        public const string AD_REWARD = "AdReward";
        public const string ADS_SUPPORT_SUBJECT = "Problem With Ads";

        public static int REWARDED_MIN_SECONDS_BETWEEN(string placement) => Rule(placement, nameof(REWARDED_MIN_SECONDS_BETWEEN)).SecondsBetween;
        public static int REWARDED_MAX_IMPRESSIONS_PER_DAY(string placement) => Rule(placement, nameof(REWARDED_MAX_IMPRESSIONS_PER_DAY)).PerDay;

        /// <summary>
        /// Finds both limits by the exact, case-sensitive name. "freediamond" gives 600 seconds and
        /// 10 a day, "arenarefresh" 86400 seconds, which is 24 hours, and 1 a day. The caller's
        /// name goes into the error report, so that each method reports an unknown placement under
        /// its own key.
        /// </summary>
        static (int SecondsBetween, int PerDay) Rule(string placement, string caller)
        {
            switch (placement)
            {
                case "freediamond": return (600, 10);
                case "dailyquest" or "rewardedoffer" or "doublefreepack": return (600, 1);
                case "doublekingbrew" or "freeenergy" or "guildshoprefresh" or "shopxpboost" or "arenarefresh": return (86400, 1);
                default:
                    VududuzLogger.LogReportedErrorOnce($"{caller}: unhandled placement '{placement}'", $"{caller}<{placement}>");
                    // Gives (0, 0), so an unknown placement gets zero for both limits.
                    return default;
            }
        }

        /// Settings for rewards that are sent after an interrupted advertisement.
        public static class Recovery
        {
            public const int WINDOW_SECONDS = 900;
            public const int MIN_WATCH_SECONDS = 30;
            public const int HEARTBEAT_SECONDS = 5;
            public const int HEARTBEAT_MAX_SECONDS = 600;
            public const int MAX_PER_DAY = 3;
            public const string INBOX_MESSAGE_KEY_FORMAT = "ad.reward.recovered.{0}.{1}";
            public const string PREF_DAY = "PendingAdReward.RecoveryDay";
            public const string PREF_COUNT = "PendingAdReward.RecoveryCount";

            public const string RESULT_GRANTED = "granted";
            public const string RESULT_GRANTED_WATCH_TIME = "grantedWatchTime";
            public const string RESULT_NOT_EARNED = "notEarned";
            public const string RESULT_EXPIRED = "expired";
            public const string RESULT_CAPPED = "capped";
            public const string RESULT_DUPLICATE = "duplicate";
            public const string RESULT_INVALID = "invalid";

            /// <summary>
            /// Renaming this setting makes each device create a new key, and rewards signed with
            /// the old one are then no longer recognised.
            /// </summary>
            const string KeySetting = "PendingAdReward.SigningKey";

            /// The key that signs the stored rewards for advertisements, so that changed ones are recognised. Each device creates its own when it first needs
            /// one.
            public static string RECORD_SIGNING_KEY
            {
                get
                {
                    var settings = DeviceSettings.Store;
                    if (!settings.Has(KeySetting))
                    {
                        // The 32 random bytes are 256 bits, which become 43 characters of 6 bits
                        // each, without padding.
                        settings.SetString(KeySetting, Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32)));
                        // Saved at once, because a reward signed with a key that is then lost
                        // couldn't be checked in the next run.
                        settings.Save();
                    }
                    return settings.GetString(KeySetting);
                }
            }
        }
    }
}
