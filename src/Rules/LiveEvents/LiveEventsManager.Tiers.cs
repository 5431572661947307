/*
 * Moves tiers of live events from in progress to completed to claimed, and pays out their rewards.
 * CompleteTrackIfApplicable does the first step when the points reach a tier's target, and
 * ClaimRewards does the second when the player takes one tier. For events that have ended, the
 * finalization does both steps for what is left over and sends the rewards to the inbox. Buying or
 * revoking the paid track changes which track is unlocked and whether its rewards are doubled.
 * Rewards are handed out and marked as claimed within one save transaction, so that the two belong
 * together.
 */
using Game.Missions;
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.LiveEvents;

/// The part that manages the tiers of live events. Tiers are reached by points and claimed by the player. A paid track has a second row of rewards.
public sealed partial class LiveEventsManager
{
    internal const string LIVE_EVENT_PASS_ENDED_INBOX_MESSAGE_KEY_PREFIX = "live_event_pass_ended";

    /// <summary>
    /// Holds the merged rewards of one event during its finalization. It is cleared before each
    /// use, so its content has no meaning between calls.
    /// </summary>
    readonly List<PlayerReward> liveEventPassFinalizationRewardsBuffer = [];

    /// <summary>
    /// Raised by CompleteTrackIfApplicable. The finalization of ended events completes tiers
    /// without raising it.
    /// </summary>
    public event Action<EventTierCompletedArgs>? EventTierCompleted;
    /// <summary>
    /// Raised by ClaimRewards after its save transaction has closed. Rewards sent to the inbox
    /// don't raise it.
    /// </summary>
    public event Action<LiveEventRewardsClaimedEventArgs>? OnRewardsClaimed;

    /// <summary>
    /// Grants the rewards of one completed tier and returns them, or null if nothing was granted.
    /// Requests that don't fit the event's tiers are logged as errors. A locked paid track or a
    /// tier that isn't completed gives null without a log entry.
    /// </summary>
    public IReadOnlyList<PlayerReward>? ClaimRewards(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack)
    {
        var (id, progress) = (liveEvent.Id, liveEvent.Progress);
        var tiers = rewardTrack == FreeTier ? liveEvent.PersonalTiers : liveEvent.PaidPersonalTiers;
        if (tiers.Count == 0) return Refuse($"Tried to claim rewards for track {rewardTrack} for event {id} but it has no tiers");
        if (!tiers.HasIndex(tierIndex))
            return Refuse($"Tried to claim rewards for tier index {tierIndex} on track {rewardTrack} for event {id} but it's out of bounds");
        if (tiers[tierIndex].rewards is not { Count: > 0 } rewards)
            return Refuse($"Tried to claim rewards for tier index {tierIndex} on track {rewardTrack} for event {id} but it has no rewards");
        // Any track other than FreeTier counts as PremiumTier from here on, since the statuses are
        // read and claimed under these two values.
        var track = rewardTrack == FreeTier ? FreeTier : PremiumTier;
        // A claimed tier is no longer Completed, so a second claim of the same tier ends here and
        // grants nothing.
        if (track == PremiumTier && !liveEvent.IsPaidTierActivated || progress.GetStatus(tierIndex, track) != LiveEventTierStatus.Completed) return null;

        var grantedRewards = GetRewardsForTrack(rewards, track, progress);
        mutator.MutateRewardsInPlace(grantedRewards, allowArtifactsToExceedLimit: true);
        // If rewards were saved without the claimed status, the player could claim the same tier
        // again.
        using (saves.BeginTransaction())
        {
            players.LocalPlayer!.CollectRewards(grantedRewards, new($"{liveEvent.Type}"));
            progress.Claim(tierIndex, track);
        }
        // Tier numbers are reported from 1. With 5 tiers, index 4 is reported as tier 5 of 5 and
        // as the last one.
        analytics.ReportCollectEventReward(
            id, liveEvent.MissionType, tierIndex + 1, tiers.Count, tiers.Count == tierIndex + 1, liveEvent.HoursLeft, liveEvent.Type, liveEvent.GroupId, track);
        OnRewardsClaimed?.Invoke(new(liveEvent, tierIndex, track));
        return grantedRewards;

        // The second argument identifies the event, tier and track, so different reasons for the
        // same tier share one key.
        IReadOnlyList<PlayerReward>? Refuse(string reason)
        {
            VududuzLogger.LogReportedErrorOnce(reason, $"{id}_{tierIndex}_{rewardTrack}");
            return null;
        }
    }

    /// <summary>
    /// Unlocks the paid track of an event after its purchase. False if the event can't be found or
    /// has no paid tiers; nothing is changed then.
    /// </summary>
    public async Task<bool> CollectLiveEventSubscriptionStateReward(int eventNumericId, bool isDoubleRewards)
    {
        if (await TryGetLiveEventByNumericId(eventNumericId) is not { } liveEvent)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"Tried to collect subscription state reward for event with numeric ID {eventNumericId} but no such event exists.",
                $"CollectLiveEventSubscriptionStateReward_{eventNumericId}");
            return false;
        }
        if (liveEvent.PaidPersonalTiers.Count == 0)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"Tried to collect subscription state reward for event with numeric ID {eventNumericId} but it has no paid personal tiers.",
                $"CollectLiveEventSubscriptionStateReward.noPaidTiers.{eventNumericId}");
            return false;
        }
        using (saves.BeginTransaction())
        {
            liveEvent.SetEventRewardTrack(PremiumTier);
            // Once set, the doubling survives a later call with isDoubleRewards false.
            // RevokeLiveEventSubscriptionState resets it.
            liveEvent.Progress.HasDoubleRewards |= isDoubleRewards;
            // Paid tiers whose targets were already met become claimable at once, without waiting
            // for the next points.
            CompleteTrackIfApplicable(liveEvent, GetCurrentTotalPoints(liveEvent.Data), PremiumTier, liveEvent.PaidPersonalTiers);
            ReportBoosterChanged(liveEvent, isDoubleRewards ? 2 : 1);
        }
        return true;
    }

    /// <summary>
    /// Locks the paid track again and ends the doubling. The method itself changes no tier status
    /// and takes back no collected rewards.
    /// </summary>
    public async Task<bool> RevokeLiveEventSubscriptionState(int eventNumericId)
    {
        if (await TryGetLiveEventByNumericId(eventNumericId) is not { } liveEvent)
        {
            VududuzLogger.LogReportedErrorOnce($"Tried to revoke subscription state for event with numeric ID {eventNumericId} but no such event exists.",
                $"RevokeLiveEventSubscriptionState{eventNumericId}");
            return false;
        }
        using (saves.BeginTransaction())
        {
            liveEvent.SetEventRewardTrack(FreeTier);
            liveEvent.Progress.HasDoubleRewards = false;
            ReportBoosterChanged(liveEvent, multiplier: 1);
        }
        return true;
    }

    void ReportBoosterChanged(LiveEvent liveEvent, int multiplier)
    {
        SafeInvoker.Run(() => signals.TryFire(new LiveEventSubscriptionStateChangedSignal(liveEvent)));
        // The tier of the offer is multiplied, so tier 3 bought with doubling is reported as 6. An
        // event without offer data is reported as 0.
        analytics.ReportLiveEventSubscriptionChanged(liveEvent.Id, liveEvent.MissionType,
            (liveEvent.Data.paidTierData?.paidTierOfferInfo?.tier ?? 0) * multiplier,
            liveEvent.HoursLeft, liveEvent.Type, liveEvent.Progress.UnlockedRewardTrack, multiplier);
    }

    /// Finds a live event by its numeric id. Includes events that are over, since a purchase may be delivered late. Asks the server only if the event is
    /// unknown. Null if the server doesn't know it either.
    async Task<LiveEvent?> TryGetLiveEventByNumericId(int eventNumericId)
    {
        if (FindEventByNumericId(eventNumericId) is { } known) return known;
        await Refresh();
        return FindEventByNumericId(eventNumericId);
    }

    /// <summary>
    /// Looks in the current events first, then in the saved ones, which also include events that
    /// are over. Ids below 1 find nothing.
    /// </summary>
    LiveEvent? FindEventByNumericId(int eventNumericId)
    {
        if (eventNumericId < 1) return null;
        if (allLiveEvents.Find(one => one.Data.numericId == eventNumericId) is { } activeEvent) return activeEvent;
        if (players.LocalPlayer?.data is not { } data || data.liveEventsData.Find(one => one.numericId == eventNumericId) is not { } stored) return null;
        // A saved event without progress gets a new one, which is added to the player's data so
        // that changes to it are part of the save.
        if (ProgressOf(stored) is not { } progress) data.liveEventsProgress.Add(progress = new(stored));
        return new(stored, progress, clock);
    }

    /// Marks the event's reward tiers that the player has reached with these points. True if he can claim a new reward.
    bool CompletePersonalTiersIfApplicable(LiveEvent liveEvent, int totalPoints)
    {
        var didReachFree = CompleteTrackIfApplicable(liveEvent, totalPoints, FreeTier, liveEvent.PersonalTiers);
        var didReachPaid = CompleteTrackIfApplicable(liveEvent, totalPoints, PremiumTier, liveEvent.PaidPersonalTiers);
        // A paid tier is marked as completed even while the track is locked, but then it doesn't
        // count here, since the player can't claim it yet.
        return didReachFree || didReachPaid && liveEvent.Progress.UnlockedRewardTrack == PremiumTier;
    }

    /// <summary>
    /// Completes the tiers in progress whose target is met. With targets of 10, 20 and 30 and 25
    /// points, the tiers at index 0 and 1 are completed. Calling it again with the same points
    /// changes nothing and returns false, since these tiers are no longer in progress.
    /// </summary>
    bool CompleteTrackIfApplicable(LiveEvent liveEvent, int totalPoints, BattlePassTierRewardType rewardTrack, IReadOnlyList<MissionGoal> tiers)
    {
        var didComplete = false;
        for (var i = 0; i < tiers.Count; i++)
        {
            if (totalPoints < tiers[i].target || !liveEvent.Progress.IsInProgress(i, rewardTrack)) continue;
            liveEvent.Progress.Complete(i, rewardTrack);
            SafeInvoker.Run(() => EventTierCompleted?.Invoke(new(liveEvent, i, rewardTrack)));
            didComplete = true;
        }
        return didComplete;
    }

    /// <summary>
    /// Brings the tier statuses in line with the points, and saves only if the player can claim
    /// something new. The override replaces the total that is otherwise read from the counters.
    /// </summary>
    void ReconcileProgress(LiveEvent liveEvent, int? totalPointsOverride = null)
    {
        if (CompletePersonalTiersIfApplicable(liveEvent, totalPointsOverride ?? GetCurrentTotalPoints(liveEvent.Data))) saves.Save();
    }

    /// Returns the rewards that the player gets from a live event on this track, free or paid. Those of the paid track are doubled if he has bought its
    /// double version.
    static List<PlayerReward> GetRewardsForTrack(List<PlayerReward> rewards, BattlePassTierRewardType rewardTrack, LiveEventProgress progress)
    {
        // A paid reward of 50 becomes 100 with doubling, while a free one stays at 50.
        if (rewardTrack != PremiumTier || !progress.HasDoubleRewards) return rewards;
        List<PlayerReward> doubled = [];
        foreach (var reward in rewards) doubled.AddMultipliedReward(reward, 2);
        return doubled;
    }

    /// A day after an event's end, sends all unclaimed rewards as a message.
    void FinalizeEndedLiveEventPassRewardsIfNeeded(IPlayer player)
    {
        // Deck events are left out here. The synchronizer pays for their leftover coins when it
        // purges them.
        foreach (var data in player.data.liveEventsData)
            if (data.type is SideQuestType.Tournament or SideQuestType.Event && !data.IsDeckType
                && data.IsCompletelyExpired(clock) && ProgressOf(data) is { } progress)
                FinalizeSingleEndedLiveEventPassRewardsIfNeeded(player, data, progress);
    }

    void FinalizeSingleEndedLiveEventPassRewardsIfNeeded(IPlayer player, LiveEventData data, LiveEventProgress progress)
    {
        // An event without personal tiers is skipped as a whole, even if it has paid goals.
        if (data.personalTiers is not { } free) return;
        // With a locked paid track this is empty, so its tiers are neither sent nor marked as
        // claimed below.
        var paid = progress.UnlockedRewardTrack == PremiumTier ? data.paidTierData?.goals ?? [] : [];
        // The statuses are matched to the current number of tiers first, since the loops below
        // access them by tier index.
        LiveEventProgress.AlignTierStatuses(progress.TierToStatus, free.Length);
        LiveEventProgress.AlignTierStatuses(progress.PaidTierToStatus, data.paidTierData?.goals?.Length ?? 0);
        var total = GetDisplayTotalPoints(data);
        CompleteSilently(FreeTier, free);
        CompleteSilently(PremiumTier, paid);
        if (progress.UnclaimedCount == 0) return;

        var rewards = liveEventPassFinalizationRewardsBuffer;
        rewards.Clear();
        AddCompleted(FreeTier, free);
        // Has to be read between the two calls: the list then holds just the free rewards, so an
        // empty list means that whatever follows comes from the paid track.
        var isBoosterOnly = rewards.Count == 0;
        AddCompleted(PremiumTier, paid);
        if (rewards.Count == 0) return;
        mutator.MutateRewardsInPlace(rewards, allowArtifactsToExceedLimit: true);

        // If the paid track was delivered late, its rewards are sent in a separate message with its own key.
        var key = $"{LIVE_EVENT_PASS_ENDED_INBOX_MESSAGE_KEY_PREFIX}.{data.id}";
        if (isBoosterOnly && player.DoesPlayerAlreadyHaveMessage(key)) key += $".{clock.Now.toRoundedTimestamp()}";
        using var saveTransaction = saves.BeginTransaction();
        // If the message can't be added, the tiers stay completed, and the next refresh that finds
        // the event still saved tries again.
        if (!player.SendMissedRewards(key, data.name, rewards, clock,
            $"Failed to add live event pass ended inbox message for liveEventId={data.id}. Rewards won't be auto-sent.",
            $"LiveEventPassFinalization.AddMessageFailed.{data.id}")) return;
        // Uses the same condition as AddCompleted, so the tiers marked here are the ones whose
        // rewards went into the message.
        MarkClaimed(FreeTier, free);
        MarkClaimed(PremiumTier, paid);

        void CompleteSilently(BattlePassTierRewardType track, MissionGoal[] tiers)
        {
            for (var i = 0; i < tiers.Length; i++)
                if (total >= tiers[i].target && progress.IsInProgress(i, track)) progress.Complete(i, track);
        }

        void AddCompleted(BattlePassTierRewardType track, MissionGoal[] tiers)
        {
            for (var i = 0; i < tiers.Length; i++)
                if (progress.GetStatus(i, track) == LiveEventTierStatus.Completed)
                    rewards.AddOrIncreaseAmount(GetRewardsForTrack(tiers[i].rewards ?? [], track, progress), copyOnNew: true);
        }

        void MarkClaimed(BattlePassTierRewardType track, MissionGoal[] tiers)
        {
            for (var i = 0; i < tiers.Length; i++)
                if (progress.GetStatus(i, track) == LiveEventTierStatus.Completed) progress.Claim(i, track);
        }
    }
}
