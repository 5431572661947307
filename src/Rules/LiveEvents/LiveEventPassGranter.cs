using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Waiting;

namespace Game.LiveEvents;

/// Unlocks the paid track of a live event, or revokes it. For a known event this happens immediately, in the transaction of the purchase.
sealed class LiveEventPassGranter(Lazy<ILiveEventsManager> liveEvents) : RewardGranterBase(RewardType.LiveEventPremiumPass)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        var opening = liveEvents.Value.CollectLiveEventSubscriptionStateReward(reward.itemId, isDoubleRewards: reward.amount > 1);
        opening.Forget();
        return opening is not { IsCompletedSuccessfully: true, Result: false };
    }

    public override void TakeBack(IPlayer player, PlayerReward reward) => liveEvents.Value.RevokeLiveEventSubscriptionState(reward.itemId).Forget();
}
