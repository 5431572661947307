/*
 * Builds the localized texts about guild boss battles, from the health bar and inbox messages to
 * the completion screen and the rewards dialog. The methods keep no state: they pass a translation
 * key and named placeholders to Translate, so a placeholder renamed here must be renamed in the
 * translations too. Damage and health first go through StringifyDamage, which the static using of
 * CompletionScreen makes callable from the outer class and from RewardsDialog, so that a number
 * looks the same in all these texts.
 */
using Game.GuildBosses;
using Game.Rewards.Chances;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.GuildBoss.CompletionScreen;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class GuildBoss
    {
        public const int SPIDER_BASE_ID = 367, PESTILENCE_RIDER_BASE_ID = 623, WAR_RIDER_BASE_ID = 634, FAMINE_RIDER_BASE_ID = 643, DEATH_RIDER_BASE_ID = 644;
        /// <summary>
        /// 6 * 3,600,000 = 21,600,000 milliseconds, which is six hours.
        /// </summary>
        public const long CRASH_RECOVERY_MAX_AGE_MS = 6 * TimeSpan.MillisecondsPerHour;

        /// <summary>
        /// The total comes before the remaining health. Both are long, so swapped arguments would
        /// compile and show the wrong text.
        /// </summary>
        public static string HpString(long totalHealth, long remainingHealth)
            => "Guilds.BossHealth".Translate(("remaining", StringifyDamage(remainingHealth)), ("total", StringifyDamage(totalHealth)));

        /// <summary>
        /// Nothing precedes Easy, so its text is empty. Any other difficulty names the one whose
        /// enum value is one lower, so the values must stay consecutive and ordered from easy to
        /// hard.
        /// </summary>
        public static string LockedPopupText(GuildBossDifficulty difficulty)
            => difficulty == GuildBossDifficulty.Easy ? "" : "Guilds.LockedPopupText".Translate(("previousDifficulty", (difficulty - 1).Translate()));

        public static string INBOX_BATTLE_REPORT_MSG_TITLE(GuildBossDifficulty difficulty) => "Guilds.InboxBattleReportMsgTitle".Translate(Named(difficulty));
        public static string INBOX_BATTLE_RECOVERED_MSG_TITLE(GuildBossDifficulty difficulty)
            => "Guilds.InboxBattleRecoveredMsgTitle".Translate(Named(difficulty));
        public static string INBOX_BATTLE_RECOVERY_FAILED_MSG_TITLE(GuildBossDifficulty difficulty)
            => "Guilds.InboxBattleRecoveryFailedMsgTitle".Translate(Named(difficulty));

        /// The message after a battle against a guild boss. rewardText tells which chest this damage wins and how much more damage the next chest needs.
        public static string INBOX_BATTLE_REPORT_MSG_CONTENT(long damageDealt, string rewardText)
            => $"{CompletionScreen.DamageDealt(damageDealt)}\n\n{rewardText}";

        /// <summary>
        /// The reward text arrives already translated and is set below the message after a blank
        /// line.
        /// </summary>
        public static string INBOX_BATTLE_RECOVERED_MSG_CONTENT(long damageDealt, string rewardText)
            => $"{"Guilds.InboxBattleRecoveredMsgContent".Translate(("damage", StringifyDamage(damageDealt)))}\n\n{rewardText}";

        public static string INBOX_BATTLE_RECOVERY_FAILED_MSG_CONTENT(long damageDealt)
            => "Guilds.InboxBattleRecoveryFailedMsgContent".Translate(("damage", StringifyDamage(damageDealt)));

        /// <summary>
        /// Shared by the three inbox titles, whose translations therefore all have to call the
        /// placeholder "difficulty".
        /// </summary>
        static PlaceholderValue Named(GuildBossDifficulty difficulty) => ("difficulty", difficulty.Translate());

        public static class CompletionScreen
        {
            /// <summary>
            /// Rounding is off because these numbers are shown next to thresholds: rounded up,
            /// damage just short of a chest could look sufficient.
            /// </summary>
            public static string StringifyDamage(long damage) => damage.ToGameString(From10K, allowRounding: false);
            public static string DamageDealt(long damage) => "Guilds.Dealt".Translate(("damage", StringifyDamage(damage)));

            /// <summary>
            /// Gives "category (difficulty)", or "category (difficulty defeated)" after a kill. The
            /// space before the last word belongs to the conditional part, so none is left over if
            /// the boss survives.
            /// </summary>
            public static string SubtitleText(GuildBossCategory category, GuildBossDifficulty difficulty, bool didKill)
                => $"{category.Translate()} ({difficulty.Translate()}{(didKill ? $" {"Guilds.Defeated".Translate()}" : "")})";

            public static string EligibleRewardText(ChanceReward reward) => "Guilds.EligibleFor".Translate(("Reward", reward.DisplayNameLocalized));

            /// <summary>
            /// Calculates nothing: `damage` goes into the text as it is, so the caller must pass
            /// the amount still lacking, not the damage dealt.
            /// </summary>
            public static string NeedMoreDamageText(ChanceReward reward, long damage)
                => "Guilds.NeedMoreDamageText".Translate(("Damage", StringifyDamage(damage)), ("Reward", reward.DisplayNameLocalized));
        }

        public static class RewardsDialog
        {
            /// <summary>
            /// For a range with no upper end; the overload with maxDamage names both ends.
            /// </summary>
            public static string GetDamageRangeText(long minDamage) => "Guilds.DamageRangeTextMin".Translate(("minDamage", StringifyDamage(minDamage)));

            public static string GetDamageRangeText(long minDamage, long maxDamage)
                => "Guilds.DamageRangeText".Translate(("minDamage", StringifyDamage(minDamage)), ("maxDamage", StringifyDamage(maxDamage)));

            /// <summary>
            /// Used when there is no reward to name. The colour is a placeholder value, so the
            /// translation determines which words it applies to.
            /// </summary>
            public static string GetRewardsTopText(long damage)
                => "Guilds.RewardsTopText".Translate(("color", "text-red"), ("damage", StringifyDamage(damage)));

            public static string GetRewardsTopText(long damage, ChanceReward reward)
                => "Guilds.RewardsTopTextReward".Translate(
                    ("color", "text-green-onLight"), ("damage", StringifyDamage(damage)), ("reward", reward.DisplayNameLocalized));

            public static string GetRewardsBottomNotKilledText(long damage, long maxHealth)
                => "Guilds.RewardsBottomNotKilledText".Translate(
                    ("color", "text-red"), ("damage", StringifyDamage(damage)), ("maxHealth", StringifyDamage(maxHealth)));

            /// <summary>
            /// Needs a key of its own, since the text of the other overload has a placeholder for
            /// the reward.
            /// </summary>
            public static string GetRewardsBottomKilledText() => "Guilds.RewardsBottomKilledText".Translate(("color", "text-green"));

            public static string GetRewardsBottomKilledText(ChanceReward reward)
                => "Guilds.RewardsBottomKilledTextReward".Translate(("color", "text-green"), ("reward", reward.DisplayNameLocalized));
        }
    }
}
