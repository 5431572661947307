using Game.Analytics;
using Game.Completion;
using Game.Players;

namespace Game.Cloud;

public sealed class PromoCodeRedeemer(IFirebaseManager backend, ISimpleRewardsHandler rewards, IAnalyticsManager analytics, ILocalPlayerProvider players)
{
    /// Redeems a code. On success the gift is given, saved and shown, even if the caller no longer waits. Null if the server couldn't be reached.
    public async Task<RedeemResult?> Redeem(string promoCode)
    {
        var code = promoCode.Trim().ToUpperInvariant();
        var answer = await backend.RedeemPromoCode(code);
        if (answer?.result == RedeemResult.Success)
        {
            analytics.ReportCollectPromoCode(code);
            players.LocalPlayer!.data.redeemedPromoCodes.Add(code);
            rewards.HandleRewards(answer.rewards ?? [], "PromoCode", TabBarBehavior.Hide);
        }
        return answer?.result;
    }
}
