/*
 * Sends the analytics events for viewing a hero's ratings and for rating him.
 */
using Game.Analytics;
using Game.Characters;

namespace Game.Ratings;

public static class HeroRatingAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // HeroRatingsViewModel passes as ratings the number of areas with at least one rater, not
        // the number of votes.
        public void ReportViewHeroRatings(ICharacter hero, int ratings, bool canRate, bool isEditable) => analytics.Report("ViewHeroRatings",
            ("HeroId", hero.BaseId), ("HeroName", hero.UnLocalizedDisplayName), ("HeroUID", hero.SerialId),
            ("Ratings", ratings), ("CanRate", canRate), ("DisplayMode", isEditable ? "Edit" : "ViewOnly"));

        // Called once per changed area, after the backend has accepted the votes.
        public void ReportCharacterRating(int baseId, string characterDisplayName, HeroRatingFeature feature, int rating)
            => analytics.Report("RateHero", ("HeroId", baseId), ("HeroName", characterDisplayName), ("GameArea", $"{feature}"), ("Rating", rating));
    }
}
