/*
 * Sets one profile property and one super property to the same amount, so both show the same
 * balance.
 */
using Game.Analytics;

namespace Game.Stages;

public static class MultiBattleTokenBalanceAnalytics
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
