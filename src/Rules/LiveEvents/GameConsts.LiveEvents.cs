/*
 * Supplies the translated texts of the live event screens, their rules and messages, and one
 * untranslated name for reports. Each property and method looks its text up when it is read and
 * caches nothing here. Texts that need details pass them to Translate as named placeholders, so
 * the names in the code and in the translations must match. Where a text exists for both points
 * and coins, the isDeck parameter picks the key.
 */
using Game.Artifacts;
using Game.Characters;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Summons;
using Infrastructure.Enums;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Texts for live events. In the event Deck of Fate players earn coins, in all others points.
    public static class LiveEvents
    {
        public static string POINT => "LiveEvents.Point".Translate();
        public static string RankedEventsName => "LiveEventsScreen.TournamentsTitle".Translate();
        public static string PersonalEventsName => "Kingdom.BubbleEvents".Translate();

        /// <summary>
        /// The placeholders are named like RankedEventsName and PersonalEventsName, but they are
        /// filled from the Unlocks texts, so changing those two properties doesn't change this
        /// title.
        /// </summary>
        public static string EventsAndTournamentsUnlockTitle
            => "LiveEventsScreen.UnlockTitle".Translate(("RankedEventsName", "Unlocks.RankedEvents".Translate()),
                ("PersonalEventsName", "Unlocks.PersonalEvents".Translate()));

        public static string LevelUpPointsByRank => "LiveEventsScreen.Rules.LevelUpPoints".Translate();
        public static string RankUpPointsByRank => "LiveEventsScreen.Rules.RankUpPoints".Translate();
        public static string Rank => "LiveEventsScreen.Rank".Translate();
        public static string PointsByRarity => "LiveEventsScreen.Rules.PointsByRarity".Translate();
        public static string ValorHeroPointsByRarity => "LiveEventsScreen.Rules.ValorHeroPoints".Translate();
        public static string PointsBySkills => "LiveEventsScreen.Rules.UpgradeSkills".Translate();
        public static string PointsByArenaTier => "LiveEventsScreen.Rules.PointsByArenaTier".Translate();
        public static string AscensionLevel => "LiveEventsScreen.Rules.AscensionLevel".Translate();

        /// <summary>
        /// The titles for upcoming and ended events insert this name too, so a new type needs a
        /// case here to be named properly in all three. Other values go to UnhandledEnumValue
        /// together with the personal events' name.
        /// </summary>
        public static string EventsDialogTitle(SideQuestType liveEventsType) => liveEventsType switch
        {
            SideQuestType.Tournament => RankedEventsName,
            SideQuestType.Event => PersonalEventsName,
            _ => SwitchCaseUtils.UnhandledEnumValue(liveEventsType, PersonalEventsName),
        };

        public static string UPCOMING_EVENTS_TITLE(SideQuestType type) => "LiveEventsScreen.UpcomingEvents".Translate(("eventType", EventsDialogTitle(type)));
        public static string ENDED_EVENTS_TITLE(SideQuestType type) => "LiveEventsScreen.EndedEvents".Translate(("eventType", EventsDialogTitle(type)));

        /// <summary>
        /// A null or empty name is replaced by the general word for a tournament, so the title
        /// doesn't start with a blank.
        /// </summary>
        public static string TOURNAMENT_INBOX_MESSAGE_TITLE(string? name)
            => "LiveEvents.Ended".Translate(("prefix", string.IsNullOrEmpty(name) ? "LiveEvents.Tournament".Translate() : name));

        public static string TOURNAMENT_INBOX_MESSAGE_BODY(int rank) => "LiveEvents.TournamentEndedInboxMsg".Translate(("rank", rank));
        public static string FORMAT_NOTIFICATION(string liveEventDisplayName) => "LiveEvents.StartsNow".Translate(("eventName", liveEventDisplayName));

        /// <summary>
        /// Isn't translated, so reports don't depend on the player's language. Without a ReportName
        /// the enum member's own name is used, and renaming such a member changes what is reported.
        /// </summary>
        public static string ANALYTIC_TYPE(MissionType type) => LiveEventKindAttribute.Of(type)?.ReportName ?? $"{type}";

        public static string PointsByBrew(bool isDeck) => (isDeck ? "LiveEventsScreen.Rules.CoinsByBrew" : "LiveEventsScreen.Rules.PointsByBrew").Translate();
        public static string PointsByEgg(bool isDeck)
            => (isDeck ? "LiveEventsScreen.Rules.CoinsByDragonEgg" : "LiveEventsScreen.Rules.PointsByDragonEgg").Translate();

        public static string GENERIC_ARTIFACT_POINTS_BY_RANK(bool isDeck)
            => (isDeck ? "LiveEventsScreen.Rules.GenericArtifactCoins" : "LiveEventsScreen.Rules.GenericArtifactPoints").Translate();

        public static string DeckEventDisclaimerRule() => "LiveEventsScreen.Rules.DeckDisclaimer".Translate();
        public static string UpgradeToLevel(int level) => "LiveEventsScreen.Rules.UpgradeToLevel".Translate(("level", level));

        /// <summary>
        /// The rarity is passed twice: translated for the reader, and as the enum member's name for
        /// the style, which must stay the same in every language.
        /// </summary>
        public static string AscendPointsByRank(ObjectRarity rarity)
            => "LiveEventsScreen.Rules.AscendPointsByRankStyled".Translate(("rarity", rarity.Translate()), ("rarityStyle", $"{rarity}"));

        public static string FormatRarity(ObjectRarity rarity) => General.WrapInRarityStyle(rarity.Translate(), rarity);
        public static string ScrollRarity(ObjectRarity rarity) => "LiveEventsScreen.Rules.ScrollRarity".Translate(("scrollRarity", FormatRarity(rarity)));

        public static string RARITY_ARTIFACT_POINTS_BY_RANK(ObjectRarity artifactRarity, bool isDeck)
            => (isDeck ? "LiveEventsScreen.Rules.RarityArtifactCoins" : "LiveEventsScreen.Rules.RarityArtifactPoints").Translate(
                ("artifactRarity", FormatRarity(artifactRarity)));

        /// <summary>
        /// The color tag is added here around the translated type, so the translations contain only
        /// the placeholder.
        /// </summary>
        public static string ACCESSORIES_EVENT_HELP_TITLE(ArtifactType type, bool isDeck)
            => (isDeck ? "LiveEventsScreen.Rules.AccessoryCoinsByRank" : "LiveEventsScreen.Rules.AccessoryPointsByrank")
                .Translate(("artifactType", $"<color=orange>{type.Translate()}</color>"));

        /// <summary>
        /// The style is missing if the currency has no info or if its info has no style. Both cases
        /// end in UnhandledEnumValue with an empty text.
        /// </summary>
        public static string GetSummonCurrency(SummonCurrency currency)
            => SummonCurrencyInfo.Of(currency)?.Style is { } style
                ? General.WrapInRarityStyle(currency.Translate(), style) : SwitchCaseUtils.UnhandledEnumValue(currency, "");
    }
}
