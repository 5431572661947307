/*
 * Collects the fixed numbers, ids and translated texts that concern guilds, grouped by feature in
 * nested classes. The text methods hold no wording themselves: each passes a key and named values
 * to Translate.
 */
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Guilds
    {
        /// <summary>
        /// The default of 14 days equals AutoKickOutLimit.TwoWeeks; another default should also be
        /// a value of that enum.
        /// </summary>
        public const int MAX_GUILD_MEMBERS = 20, DEFAULT_DAYS_TO_AUTO_KICK = 14, INACTIVE_LEADER_DAYS_THRESHOLD = 7;
        /// <summary>
        /// Stands in for a null or empty region, both in GuildItemData.RegionId and in the report
        /// of a created guild.
        /// </summary>
        public const string DEFAULT_GUILD_REGION_ID = "UN";

        /// <summary>
        /// The name in the tuple is part of the contract with the translated text, so renaming it
        /// here alone would break the link.
        /// </summary>
        public static string InactivityWarningString(int daysCount) => "Guilds.InactivityWarning".Translate(("daysCount", daysCount));

        public static class JoinRequest
        {
            /// <summary>
            /// One day: 24 * 60 * 60 = 86400 seconds.
            /// </summary>
            public const int EXPIRATION_SOON_THRESHOLD_SECONDS = 86400;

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

            public static string InviteInboxBody(string invitingUserName, string guildName)
                => "Guilds.InviteInboxBody".Translate(("invitingUserName", invitingUserName), ("guildName", guildName));
        }
    }

    public static class GuildActivities
    {
        /// The activity points that the members of a guild must earn to fill its chest. Used until the server has sent the actual number.
        public const int POINTS_REQUIRED_FOR_CHEST = 90;
    }

    public static class GuildShop
    {
        public const string DAILY_PACK_ID = "client.guild.shop.daily.20", DAILY_MEMBERS_PACK_ID = "client.guild.shop.daily.members.20";
        public const string DIAMOND_PACK_OFFER_ID = "client.guild.shop.diamonds.20";
        public const int DAILY_PACK_SERIAL_ID = 16, DAILY_MEMBERS_PACK_SERIAL_ID = 17;

        public static IReadOnlyList<int> OFFER_SERIAL_IDS { get; } = [DAILY_PACK_SERIAL_ID, DAILY_MEMBERS_PACK_SERIAL_ID];
        /// <summary>
        /// Can't be matched by index with OFFER_SERIAL_IDS: position 1 is the diamond pack here,
        /// but the daily members' pack there.
        /// </summary>
        public static IReadOnlyList<string> OFFER_BUNDLE_IDS { get; } = [DAILY_PACK_ID, DIAMOND_PACK_OFFER_ID];
    }
}
