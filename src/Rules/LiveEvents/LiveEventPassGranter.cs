using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Waiting;

namespace Game.LiveEvents;

/// Opens the paid goals of a live event, and closes them again. An event that is known is changed at once, in the purchase's own transaction.
sealed class LiveEventPassGranter(Lazy<ILiveEventsManager> liveEvents) : RewardGranter(RewardType.LiveEventPremiumPass)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        var opening = liveEvents.Value.CollectLiveEventSubscriptionStateReward(reward.itemId, isDoubleRewards: reward.amount > 1);
        opening.Forget();
        return opening is not { IsCompletedSuccessfully: true, Result: false };
    }

    public override void TakeBack(IPlayer player, PlayerReward reward) => liveEvents.Value.RevokeLiveEventSubscriptionState(reward.itemId).Forget();
}
