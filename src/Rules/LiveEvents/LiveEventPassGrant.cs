/*
 * Switches a player's stored progress in one live event to the paid track when a pass is given,
 * and back to the free track without double rewards when it is taken. Both ways go through
 * Progress, which finds the event by the reward's itemId and creates a missing progress record,
 * but reports an error for an unknown event.
 */
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Logging;

namespace Game.LiveEvents;

/// Opens the paid goals of a live event, and closes them again.
sealed class LiveEventPassGrant() : RewardGrant(RewardType.LiveEventPremiumPass)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (Progress(player, reward) is not { } progress) return false;
        progress.unlockedRewardTrack = BattlePassTierRewardType.PremiumTier;
        // Or-ing keeps double rewards from an earlier pass: after amount 2, a further pass with
        // amount 1 leaves them on.
        progress.hasDoubleRewards |= reward.amount > 1;
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        if (Progress(player, reward) is { } progress)
            (progress.unlockedRewardTrack, progress.hasDoubleRewards) = (BattlePassTierRewardType.FreeTier, false);
    }

    static LiveEventProgress? Progress(IPlayer player, PlayerReward reward)
    {
        // An itemId of 0 matches nothing, not even an event whose numericId is 0.
        if (player.data.liveEventsData.Find(known => reward.itemId != 0 && known.numericId == reward.itemId) is not { } liveEvent)
        {
            VududuzLogger.LogReportedError($"There is no live event {reward.itemId} whose pass could change hands");
            return null;
        }
        var all = player.data.liveEventsProgress;
        if (all.Find(known => known.eventId == liveEvent.id) is { } progress) return progress;
        all.Add(new() { eventId = liveEvent.id, isNew = true });
        return all[^1];
    }
}
