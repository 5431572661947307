using Game.Analytics;
using Game.Completion;
using Game.Players;

namespace Game.Cloud;

public sealed class PromoCodes(IFirebaseManager backend, ISimpleRewardsHandler rewards, IAnalyticsManager analytics, ILocalPlayerProvider players)
{
    /// On success the gift is given, saved and shown, also if nobody waits any longer. Null when the server could not be asked.
    public async Task<RedeemResult?> Redeem(string promoCode)
    {
        var answer = await backend.RedeemPromoCode(promoCode.Trim());
        if (answer?.result == RedeemResult.Success)
        {
            analytics.ReportCollectPromoCode(promoCode.Trim());
            players.LocalPlayer!.data.redeemedPromoCodes++;
            rewards.HandleRewards(answer.rewards ?? [], "PromoCode", TabBarBehavior.Hide);
        }
        return answer?.result;
    }
}
