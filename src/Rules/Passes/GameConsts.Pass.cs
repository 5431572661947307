/*
 * Supplies the names that passes use in analytics, and the texts for their offers, inbox messages
 * and dialogs. Fixed identifiers are constants, while translated texts and icons are properties or
 * methods, so they are built anew on each access and not kept from the first use.
 */
using Game.Passes;
using Infrastructure.Enums;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Pass
    {
        /// The symbol that replaces the level's number on the final level of the battle pass and the other passes, which can be reached repeatedly.
        public static string? FINAL_TIER_DISPLAY_STRING => InlineSprites.InlineFormat("Icon-Infinite-White");

        public static class Analytics
        {
            public const int FINAL_TIER_NUMBER = 99;

            /// <summary>
            /// Gives the enum member's name, for example "BattlePass" for PassType.BattlePass. A
            /// number without a member goes to the helper for unhandled values, together with
            /// "Unknown". BattlePassRewardsCollectionHandler passes the result on as the source of
            /// the rewards it gives.
            /// </summary>
            public static string RewardSource(PassType passType)
                => Enum.IsDefined(passType) ? $"{passType}" : SwitchCaseUtils.UnhandledEnumValue(passType, "Unknown");

            /// <summary>
            /// BattlePassPurchasePremiumSourceTracker remembers some of these values for each pass.
            /// They are reported as they stand, so a changed text would count as a new source.
            /// </summary>
            public static class PremiumPassSources
            {
                public const string COLLECT_FREE_REWARDS_DIALOG = "CollectFreeRewardDialog";
                public const string SHOP = "Shop";
                public const string OFFER_POPUP = "OfferPopup";
                public const string PREMIUM_MISSION = "PremiumMission";
                public const string SCREEN_FOOTER = "BattlePassScreenFooter";
                public const string SEASON_BONUS = "SeasonBonusGiveaway";
                public const string INBOX = "Inbox";
            }
        }

        public static class EndOfCycle
        {
            public static class MissedRewardsInboxMessage
            {
                /// <summary>
                /// Has a placeholder, so it must be formatted with a value before it can serve as
                /// an id.
                /// </summary>
                public const string ID_FORMAT = "pass_ended_{0}";

                /// <summary>
                /// Returns the finished text, not a format. The names "season" and "passName" must
                /// match the placeholders in the translations.
                /// </summary>
                public static string MESSAGE_FORMAT(string translatedPassName, int seasonNumber)
                    => "Inbox.Message.Pass.MissedRewardsBody".Translate(("season", seasonNumber), ("passName", translatedPassName));
            }
        }

        public static class DualPassOffer
        {
            /// <summary>
            /// Starts with two spaces, which keep the icon apart from any text before it.
            /// </summary>
            public static string ELITE_PASS_ARTICLE_PREFIX => $"  <size=95%>{GenericInlineTextSpriteType.StarGold.ToInlineSprite()}</size>";
        }

        public static class PremiumPass
        {
            /// The ids of all offers that sell a pass.
            public static readonly IReadOnlyList<string> BUNDLE_IDS =
            [
                "client.battlepass.10", "client.battlepass.elite.25", "client.battlepass.upgrade.15",
                "client.dragonpass.20", "client.dragonpass.elite.50", "client.dragonpass.upgrade.30",
                "client.forgepass.15", "client.forgepass.elite.30", "client.forgepass.upgrade.15",
            ];

            public static class UnavailableDialog
            {
                public static string TITLE => "Pass.Unavailable.Title".Translate();
                public static string CONTENT => "Pass.Unavailable.Content".Translate();
                public static string SUPPORT_BUTTON_TEXT => Upper("General.Support");
                public static string OK_BUTTON_TEXT => GeneralStrings.Ok;
            }
        }
    }
}
