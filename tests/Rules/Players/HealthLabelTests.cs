/*
 * Takes one label through its life in PlayerHealthRefreshData, from unknown to refreshed, and
 * reads its count and both times at each stage.
 */
using Game.Spare;
using Xunit;

namespace Tests.Players;

public sealed class HealthLabelTests
{
    [Fact]
    public void A_store_of_health_is_known_from_its_first_date_on()
    {
        var stores = new PlayerHealthRefreshData();
        stores.IncreaseRevivalTime("tower");
        // Counting a revival does not create the label: an unknown one reports -1, no date and
        // MinValue.
        Assert.Equal((-1, null, DateTime.MinValue), (stores.GetReviveCount("tower"), stores.GetHealthLabelRefreshOnTime("tower"), stores.GetHealthLabelLastRefreshTime("tower")));

        var tomorrow = new DateTime(2026, 5, 5, 0, 0, 0, DateTimeKind.Local);
        stores.AddRefreshOnDateForHealthLabel("tower", tomorrow.ToFileTime());
        // A date alone makes the label known, with count 0 and the Unix epoch as its last refresh.
        Assert.Equal((0, tomorrow, DateTime.UnixEpoch.ToLocalTime()), (stores.GetReviveCount("tower"), stores.GetHealthLabelRefreshOnTime("tower"), stores.GetHealthLabelLastRefreshTime("tower")));

        stores.IncreaseRevivalTime("tower");
        stores.AddOrSetHealthLabelData("tower", tomorrow.ToFileTime(), 0);
        // Now that the label is known the count ends at 1, and the last refresh has moved from the
        // epoch to tomorrow.
        Assert.Equal((1, tomorrow, tomorrow), (stores.GetReviveCount("tower"), stores.GetHealthLabelRefreshOnTime("tower"), stores.GetHealthLabelLastRefreshTime("tower")));
        Assert.Equal(["tower"], stores.GetExistingLabels());
    }
}
