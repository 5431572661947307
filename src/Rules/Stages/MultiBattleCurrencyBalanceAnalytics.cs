/*
 * Writes the given amount to analytics under two names, once as a profile property and once as a
 * super property.
 */
using Game.Analytics;

namespace Game.Stages;

public static class MultiBattleCurrencyBalanceAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void UpdateMultiBattleCurrency(int amount)
        {
            analytics.SetProfileProperty("PlayerMultiBattle", amount);
            analytics.SetSuperProperty("CurrMultiBattle", amount);
        }
    }
}
