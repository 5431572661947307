/*
 * Holds the limits, shop ids and texts for guilds, their join requests and invites, the stage
 * leaderboard and guild boss battles. Each text method fills the placeholders of one or more
 * translation keys; the placeholder names must match those in the translations. Amounts of damage
 * and health go through ToGameString first, so they look alike in the inbox, on the completion
 * screen and in the rewards dialog. The boss inbox titles share the helper Named, and the battle
 * report reuses the damage line of the completion screen.
 */
using Game.GuildBosses;
using Game.Rewards.Chances;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Guilds
    {
        /// <summary>
        /// The last two limits count days; the first counts members.
        /// </summary>
        public const int MAX_GUILD_MEMBERS = 20, DEFAULT_DAYS_TO_AUTO_KICK = 14, INACTIVE_LEADER_DAYS_THRESHOLD = 7;
        public const string DEFAULT_GUILD_REGION_ID = "UN";

        public static string InactivityWarningString(int daysCount) => "Guilds.InactivityWarning".Translate(("daysCount", daysCount));

        public static class JoinRequest
        {
            /// <summary>
            /// 86,400 seconds are 24 hours.
            /// </summary>
            public const int EXPIRATION_SOON_THRESHOLD_SECONDS = 86400;

            /// <summary>
            /// Takes the time in seconds, unlike the millisecond constants elsewhere in this class.
            /// The colour is only passed on as a placeholder, so the translation decides which
            /// words it marks.
            /// </summary>
            public static string GetJoinRequestExpiredText(long expirationSeconds, string color)
                => "Guilds.JoinRequestExpiredText".Translate(("Time", TimeFormatter.GetTimeDescription(expirationSeconds, shorten: true)), ("Color", color));

            public static string JoinRequestAcceptInboxMessage(string approvingUserName, string guildName)
                => "Guilds.JoinRequestAcceptInboxMessage".Translate(("approvingUserName", approvingUserName), ("guildName", guildName));

            public static string JoinRequestDeclineInboxMessage(string approvingUserName, string guildName)
                => "Guilds.JoinRequestDeclineInboxMessage".Translate(("approvingUserName", approvingUserName), ("guildName", guildName));
        }

        public static class Invite
        {
            public static string InviteInboxTitle(string guildName) => "Guilds.InviteInboxTitle".Translate(("guildName", guildName));
            public static string InviteConfirmMessage(string playerName) => "Guilds.InviteConfirmMessage".Translate(("playerName", playerName));

            /// <summary>
            /// The inviting player and the guild are separate named placeholders, so a translation
            /// can put them in either order.
            /// </summary>
            public static string InviteInboxBody(string invitingUserName, string guildName)
                => "Guilds.InviteInboxBody".Translate(("invitingUserName", invitingUserName), ("guildName", guildName));
        }
    }

    public static class GuildActivities
    {
        /// Until the server has told.
        public const int POINTS_REQUIRED_FOR_CHEST = 90;
    }

    public static class GuildShop
    {
        public const string DAILY_PACK_ID = "client.guild.shop.daily.20", DAILY_MEMBERS_PACK_ID = "client.guild.shop.daily.members.20";
        public const string DIAMOND_PACK_OFFER_ID = "client.guild.shop.diamonds.20";
        public const int DAILY_PACK_SERIAL_ID = 16, DAILY_MEMBERS_PACK_SERIAL_ID = 17;

        /// <summary>
        /// Built once when the class is first initialised, unlike the translated texts, which are
        /// computed at each read. That is enough because the ids are constants.
        /// </summary>
        public static IReadOnlyList<int> OFFER_SERIAL_IDS { get; } = [DAILY_PACK_SERIAL_ID, DAILY_MEMBERS_PACK_SERIAL_ID];
        public static IReadOnlyList<string> OFFER_BUNDLE_IDS { get; } = [DAILY_PACK_ID, DIAMOND_PACK_OFFER_ID];
    }

    public static class StageLeaderboard
    {
        public const int BOARD_SIZE = 10;

        public static string VictoryRank(int rank) => "Completion.StageLeaderboardRank.Worldwide".Translate(("Rank", rank));
    }

    public static class GuildBoss
    {
        public const int SPIDER_BASE_ID = 367, PESTILENCE_RIDER_BASE_ID = 623, WAR_RIDER_BASE_ID = 634, FAMINE_RIDER_BASE_ID = 643, DEATH_RIDER_BASE_ID = 644;
        /// <summary>
        /// In milliseconds: 6 times 3,600,000 is 21,600,000.
        /// </summary>
        public const long CRASH_RECOVERY_MAX_AGE_MS = 6 * TimeSpan.MillisecondsPerHour;

        /// <summary>
        /// The parameters run total, then remaining. Both are long, so swapped arguments would
        /// compile and show the wrong health.
        /// </summary>
        public static string HpString(long totalHealth, long remainingHealth)
            => "Guilds.BossHealth".Translate(("remaining", remainingHealth.ToGameString()), ("total", totalHealth.ToGameString()));

        /// <summary>
        /// Names the difficulty one step below as the one standing before this one: the enum value
        /// minus 1. This relies on the difficulties having consecutive values in rising order. Easy
        /// gets an empty text because it is treated as the lowest and has no step below to name.
        /// </summary>
        public static string LockedPopupText(GuildBossDifficulty difficulty)
            => difficulty == GuildBossDifficulty.Easy ? "" : "Guilds.LockedPopupText".Translate(("previousDifficulty", (difficulty - 1).Translate()));

        /// <summary>
        /// The three titles differ only in their key; a battle is either reported, recovered or
        /// failed to be recovered.
        /// </summary>
        public static string INBOX_BATTLE_REPORT_MSG_TITLE(GuildBossDifficulty difficulty) => "Guilds.InboxBattleReportMsgTitle".Translate(Named(difficulty));
        public static string INBOX_BATTLE_RECOVERED_MSG_TITLE(GuildBossDifficulty difficulty) => "Guilds.InboxBattleRecoveredMsgTitle".Translate(Named(difficulty));
        public static string INBOX_BATTLE_RECOVERY_FAILED_MSG_TITLE(GuildBossDifficulty difficulty) => "Guilds.InboxBattleRecoveryFailedMsgTitle".Translate(Named(difficulty));

        /// The reward text tells which chest this damage wins, and what the next one asks.
        public static string INBOX_BATTLE_REPORT_MSG_CONTENT(long damageDealt, string rewardText) => $"{CompletionScreen.DamageDealt(damageDealt)}\n\n{rewardText}";

        /// <summary>
        /// Differs from the normal report only in its first sentence; the reward text follows after
        /// a blank line in both.
        /// </summary>
        public static string INBOX_BATTLE_RECOVERED_MSG_CONTENT(long damageDealt, string rewardText)
            => $"{"Guilds.InboxBattleRecoveredMsgContent".Translate(("damage", damageDealt.ToGameString()))}\n\n{rewardText}";

        /// <summary>
        /// Takes no reward text, so a failed recovery tells the player only the damage.
        /// </summary>
        public static string INBOX_BATTLE_RECOVERY_FAILED_MSG_CONTENT(long damageDealt)
            => "Guilds.InboxBattleRecoveryFailedMsgContent".Translate(("damage", damageDealt.ToGameString()));

        /// <summary>
        /// The tuple converts to a TextValue. The placeholder name "difficulty" is thus written
        /// once for the titles that use it.
        /// </summary>
        static TextValue Named(GuildBossDifficulty difficulty) => ("difficulty", difficulty.Translate());

        public static class CompletionScreen
        {
            public static string StringifyDamage(long damage) => damage.ToGameString();
            public static string DamageDealt(long damage) => "Guilds.Dealt".Translate(("damage", damage.ToGameString()));

            /// <summary>
            /// The word for a defeat is added inside the brackets with its own leading space, for
            /// example "Boss (Easy)" without a kill and "Boss (Easy Defeated)" with one.
            /// </summary>
            public static string SubtitleText(GuildBossCategory category, GuildBossDifficulty difficulty, bool didKill)
                => $"{category.Translate()} ({difficulty.Translate()}{(didKill ? $" {"Guilds.Defeated".Translate()}" : "")})";

            public static string EligibleRewardText(ChanceReward reward) => "Guilds.EligibleFor".Translate(("Reward", reward.DisplayNameLocalized));

            /// <summary>
            /// The damage is inserted as given; nothing is subtracted here, so the caller must pass
            /// the amount that the sentence is meant to show.
            /// </summary>
            public static string NeedMoreDamageText(ChanceReward reward, long damage)
                => "Guilds.NeedMoreDamageText".Translate(("Damage", damage.ToGameString()), ("Reward", reward.DisplayNameLocalized));
        }

        public static class RewardsDialog
        {
            /// <summary>
            /// For a range with no upper end. The overload with two arguments uses another key,
            /// since the sentence needs both limits.
            /// </summary>
            public static string GetDamageRangeText(long minDamage) => "Guilds.DamageRangeTextMin".Translate(("minDamage", minDamage.ToGameString()));

            public static string GetDamageRangeText(long minDamage, long maxDamage)
                => "Guilds.DamageRangeText".Translate(("minDamage", minDamage.ToGameString()), ("maxDamage", maxDamage.ToGameString()));

            /// <summary>
            /// Without a reward the text is coloured red; the overload that takes a reward uses
            /// green and names it. The caller therefore picks the colour by picking the overload.
            /// </summary>
            public static string GetRewardsTopText(long damage) => "Guilds.RewardsTopText".Translate(("color", "text-red"), ("damage", damage.ToGameString()));

            public static string GetRewardsTopText(long damage, ChanceReward reward)
                => "Guilds.RewardsTopTextReward".Translate(
                    ("color", "text-green-onLight"), ("damage", damage.ToGameString()), ("reward", reward.DisplayNameLocalized));

            /// <summary>
            /// Shows the damage against the boss's full health, in red, for a battle that did not
            /// kill it.
            /// </summary>
            public static string GetRewardsBottomNotKilledText(long damage, long maxHealth)
                => "Guilds.RewardsBottomNotKilledText".Translate(
                    ("color", "text-red"), ("damage", damage.ToGameString()), ("maxHealth", maxHealth.ToGameString()));

            public static string GetRewardsBottomKilledText() => "Guilds.RewardsBottomKilledText".Translate(("color", "text-green"));

            /// <summary>
            /// Adds the reward for the kill; the overload without arguments is for a kill with no
            /// reward to name. Both are green.
            /// </summary>
            public static string GetRewardsBottomKilledText(ChanceReward reward)
                => "Guilds.RewardsBottomKilledTextReward".Translate(("color", "text-green"), ("reward", reward.DisplayNameLocalized));
        }
    }
}
