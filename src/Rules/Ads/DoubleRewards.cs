using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;

namespace Game.Ads;

/// Offers to double a reward for watching an advertisement, and grants it.
public sealed class DoubleRewards(IAdsManager ads, ILocalPlayerProvider players, ISaveGameService saves)
{
    /// Creates the offer to double these rewards for watching an advertisement, and starts loading the advertisement. Null if the rewards can't be doubled.
    public DoubleRewardAdData? TryOffer(DoubleRewardAdPlacement placement, IReadOnlyList<PlayerReward> rewards)
    {
        if (rewards.Count == 0 || placement.GetAdPlacementName() is not { } name) return null;
        ads.RequestLoadPlacement(name);
        List<PlayerReward> extra = [];
        extra.AddOrIncreaseAmount(rewards.Select(reward => reward.CopyWithNewArtifact()));
        return new(name, extra);
    }

    /// Shows the advertisement. False if it can't start. onEnd is called once, with whether the reward was granted.
    public bool TryWatch(DoubleRewardAdData offer, Action<bool> onEnd) => ads.ShowRewardedVideo(offer.AdPlacement, end =>
    {
        var isEarned = end.result == AdsResult.RewardPlayer && players.LocalPlayer is not null;
        if (isEarned)
        {
            using var transaction = saves.BeginTransaction();
            players.LocalPlayer!.CollectRewards(offer.ExtraRewards, new(GameConsts.RewardedAd.DOUBLE_REWARD_AD_SOURCE));
            ads.NotifyRewardAccepted(end);
        }
        onEnd(isEarned);
    }, recoverableRewards: offer.ExtraRewards);
}
