/*
 * Defines the ids, delays and texts with which reminders are registered. DeviceNotificationsHelper
 * hashes the settings key together with the id, and a reminder replaces an earlier one with the
 * same hash, even across runs. Changing an id therefore leaves reminders that are already
 * scheduled under the old one.
 */
using Game.Passes;
using Game.Rewards.Items;
using Infrastructure.Enums;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Texts, ids and times of the notifications that are shown while the game is closed or in the background.
    public static class NotificationValues
    {
        /// <summary>
        /// A shorter delay cancels the reminder with the same id instead of scheduling it: 59
        /// seconds cancel, 60 schedule.
        /// </summary>
        public const int MIN_SECONDS_TO_ALLOW_NOTIFICATION = 60;
        public const string FREE_SUMMON_ID = "free_summon_";

        public static string MESSAGE_TEXT_FOR_TRAINING_COMPLETE(string name) => "LocalNotifications.TrainingComplete.Message".Translate(("name", name));

        public static class General
        {
            /// <summary>
            /// The names of First, Second and Third are part of translation keys through nameof,
            /// such as "LocalNotifications.General.First.Title", so renaming a class requires
            /// renaming its keys.
            /// </summary>
            public static class First
            {
                /// <summary>
                /// 23 hours, counted from the latest registration.
                /// </summary>
                public const int SECONDS_TO_NOTIFY = 82800;
                public const string ID = "1";
            }

            public static class Second
            {
                /// <summary>
                /// 47 hours.
                /// </summary>
                public const int SECONDS_TO_NOTIFY = 169200;
                public const string ID = "2";
            }

            public static class Third
            {
                /// <summary>
                /// 117 hours, which is 4 days and 21 hours.
                /// </summary>
                public const int SECONDS_TO_NOTIFY = 421200;
                public const string ID = "3";
            }
        }

        public static class Rovuvode
        {
            public const string ID_FORMAT = "rovuvode_{0}";
            public const int MIN_HOUR_OF_DAY_TO_NOTIFY = 9;

            public static string MESSAGE(PotionClass potionClass) => "LocalNotifications.Rovuvode.Message".Translate(("potionClass", potionClass.Translate()));
        }

        public static class Vazovidi
        {
            public const string ID = "vazovidi_cycle";
        }

        public static class DailyCalendar
        {
            public const string ID = "daily_reward";
        }

        public static class XpBoost
        {
            public const string ID = "xp_boost";
            /// <summary>
            /// Two hours.
            /// </summary>
            public const int SECONDS_TO_NOTIFY_BEFORE_END = 7200;
        }

        public static class Passes
        {
            public static class CycleStart
            {
                public static (string Id, string Title, string Message) GetData(PassType passType, int cycleNumber)
                {
                    // The id doesn't contain the cycle number, so the reminder for a later cycle
                    // replaces that of the same pass.
                    var id = passType switch
                    {
                        PassType.BattlePass => "battle_pass_cycle",
                        PassType.DragonPass => "dragon_pass_cycle",
                        PassType.ForgePass => "forge_pass_cycle",
                        _ => SwitchCaseUtils.UnhandledEnumValue(passType, ""),
                    };
                    // An unhandled pass type yields three empty strings, without looking up any
                    // translation.
                    return id == "" ? ("", "", "") : (id, Text("Title"), Text("Message"));

                    // The enum member's name is part of the key, as in
                    // "LocalNotifications.BattlePass.Title".
                    string Text(string part) => $"LocalNotifications.{passType}.{part}".Translate(("nextCycleNumber", cycleNumber), ("icon", "👑"));
                }
            }
        }
    }
}
