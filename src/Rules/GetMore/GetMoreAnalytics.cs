using Game.Analytics;

namespace Game.GetMore;

public static class GetMoreAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        /// Reports to analytics a click in the dialog that shows where to get more of something. source is null if the player has closed it; productId is set
        /// for shop offers.
        public void ReportGetMoreDialogClicked(GetMoreSourceType? source, GetMoreGenericViewModel viewModel, string? productId = null)
        {
            (string, object?)[] parameters =
            [
                ("SuggestionClicked", source?.ToString() ?? "Close"), ("Type", viewModel.AnalyticsTypeName),
                ("AmountOwned", viewModel.AmountOwned), ("InsufficientFunds", viewModel.IsInsufficientFunds),
            ];
            analytics.Report("GetMoreDialog", string.IsNullOrEmpty(productId) ? parameters : [.. parameters, ("ProductId", productId)]);
        }
    }
}
