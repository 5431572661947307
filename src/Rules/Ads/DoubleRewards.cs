using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;

namespace Game.Ads;

/// A second helping for who watches a play: offered on the reward screen, and given here.
public sealed class DoubleRewards(IAdsManager ads, ILocalPlayerProvider players, ISaveGameService saves)
{
    /// Null where nothing can be doubled. The play is loaded while the screen opens.
    public DoubleRewardAdData? TryOffer(DoubleRewardAdPlacement placement, IReadOnlyList<PlayerReward> rewards)
    {
        if (rewards.Count == 0 || placement.GetAdPlacementName() is not { } name) return null;
        ads.RequestLoadPlacement(name);
        List<PlayerReward> extra = [];
        extra.AddOrIncreaseAmount(rewards.Select(reward => reward.CopyWithNewArtifact()));
        return new(name, extra);
    }

    /// Whether the play began. Its end is told once, with the reward given or not.
    public bool TryWatch(DoubleRewardAdData offer, Action<bool> onEnd) => ads.ShowRewardedVideo(offer.AdPlacement, end =>
    {
        var isEarned = end.result == AdsResult.RewardPlayer && players.LocalPlayer is not null;
        if (isEarned)
        {
            using var saved = saves.BeginTransaction();
            players.LocalPlayer!.CollectRewards(offer.ExtraRewards, new(GameConsts.RewardedAd.DOUBLE_REWARD_AD_SOURCE));
            ads.NotifyRewardAccepted(end);
        }
        onEnd(isEarned);
    }, recoverableRewards: offer.ExtraRewards);
}
