/*
 * Reports the rating prompt and the player's answers to it under fixed event names, each through
 * the analytics manager's Report helper.
 */
using Game.Analytics;

namespace Game.AppRating;

public static class AppRatingAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportAskForRating() => analytics.Report("AskToRate");
        public void ReportRatingResult(int? rateResult) => analytics.Report("AskToRateResponse", ("Rating?", rateResult));
        public void ReportAskToFillSurveyResult(bool response) => analytics.Report("AskToShareFeedback", ("Response", response));
    }
}
