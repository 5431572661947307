/*
 * Presents the milestones of a guild in an event and lets the player claim their rewards. The
 * constructor builds a row model for each guild tier with a reward; these ask the guild manager
 * whenever they are read, so raising OnRefresh is enough to have new values shown. ViewEnabled
 * starts listening and fetches progress, and ViewDisabled undoes both. A click passes from the row
 * model to Handle, which either starts Claim or shows a tooltip.
 */
using Game.LiveEvents.GuildEvents;
using Game.Passes;
using Game.Rewards;
using Game.Screens.Dialogs;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.LiveEvents.Prizes;

/// The rewards that a guild reaches together. Members get them if they have contributed enough. The server must confirm before a reward is given.
public sealed class GuildMilestonesGridViewModel : IMilestoneRewardsGridViewModel
{
    readonly LiveEvent liveEvent;
    readonly IGuildEventsManager guildEvents;
    /// <summary>
    /// Tiers whose claim is still awaited. Other tiers can be claimed in the meantime.
    /// </summary>
    readonly HashSet<int> claimsInProgress = [];
    readonly SubscriptionSet subscriptionSet = new();
    /// <summary>
    /// Cancels the fetch and the claims begun during the current showing. Null while the view is
    /// disabled.
    /// </summary>
    CancellationTokenSource? showing;

    GuildMilestonesGridViewModel(LiveEvent liveEvent, IGuildEventsManager guildEvents)
    {
        (this.liveEvent, this.guildEvents) = (liveEvent, guildEvents);
        Rows = BuildMilestones().InRows(liveEvent.GuildTiers.Count);
    }

    public sealed class Factory(IGuildEventsManager guildEvents)
    {
        public GuildMilestonesGridViewModel Create(LiveEvent liveEvent) => new(liveEvent, guildEvents);
    }

    public event Action? OnRefresh;
    public event Action<AnimatedClaimedRewardsEventArgs>? OnAnimatedRewardClaimed;

    public IReadOnlyList<IReadOnlyList<IMilestoneRewardViewModel>> Rows { get; }
    public bool HasPaidTiers => false;
    public bool HasUnclaimedRewards => guildEvents.GetClaimableGuildTiersCount(liveEvent) > 0;

    public void ViewEnabled()
    {
        // Ends an earlier showing first, so that two calls in a row don't subscribe twice or leave
        // the old token uncancelled.
        ViewDisabled();
        showing = new();
        subscriptionSet.To(() => guildEvents.OnGuildProgressChanged += OnGuildProgressChanged,
            () => guildEvents.OnGuildProgressChanged -= OnGuildProgressChanged);
        guildEvents.FetchProgress(liveEvent, showing.Token).Forget();
    }

    public void ViewDisabled()
    {
        subscriptionSet.Dispose();
        showing?.Cancel();
        showing = null;
    }

    IEnumerable<IMilestoneRewardViewModel> BuildMilestones()
    {
        // The target of the last tier that had a reward, where the next bar begins. With targets
        // 100, 250 and 400 and no reward in the second tier, the third tier's bar runs from 100 to
        // 400.
        var previous = 0;
        foreach (var (index, tier) in liveEvent.GuildTiers.Index())
        {
            if (tier.rewards is not [var reward, ..])
            {
                VududuzLogger.LogReportedError($"Guild tier at {index} of event {liveEvent.Id} has no rewards.");
                continue;
            }
            // The index remains the position in GuildTiers even after a skipped tier, because the
            // guild manager is asked about tiers by that number.
            yield return new GuildMilestoneRewardViewModel(this, index, reward, previous, tier.target);
            previous = tier.target;
        }
    }

    void OnGuildProgressChanged(LiveEvent changed)
    {
        if (changed.Id == liveEvent.Id) OnRefresh?.Invoke();
    }

    /// <summary>
    /// Claims a claimable tier when online. Otherwise the first reason that applies goes into the
    /// tooltip: no connection, event over with the reward unclaimed, or too small a contribution to
    /// a tier the guild has reached. With a minimum of 50 and 30 contributed, it asks for 20 more.
    /// A tier not yet reached in a running event just gets the plain tooltip.
    /// </summary>
    void Handle(GuildMilestoneRewardViewModel milestone, RewardCell cell)
    {
        if (guildEvents.CanClaimGuildTier(liveEvent, milestone.Tier))
        {
            if (guildEvents.IsOnline) Claim(milestone.Tier, cell).Forget();
            else Explain("General.NoConnection".Translate());
        }
        else if (liveEvent.IsEnded && milestone.GetRewardStatusForTrack(default) != RewardStatus.Claimed) Explain("LiveEventsScreen.Ended".Translate());
        else if (guildEvents.IsGuildTierReached(liveEvent, milestone.Tier) && !guildEvents.HasMetMinContribution(liveEvent))
            Explain("LiveEvents.Guild.ContributeMore".Translate(
                ("points", Math.Max(0, liveEvent.MinGuildContribution - guildEvents.GetMyContribution(liveEvent)).ToGameString())));
        else cell.DisplayTooltip();

        void Explain(string reason) => cell.DisplayTooltip(properties => properties with { FooterLeftText = "", FooterCenterText = reason });
    }

    /// Claims the reward for a goal that the guild has reached in an event. Further clicks are ignored meanwhile.
    async Task Claim(int tier, RewardCell cell)
    {
        if (!claimsInProgress.Add(tier)) return;
        // Taken before the await, since showing may be null or belong to a later showing when the
        // claim returns.
        var token = showing?.Token ?? CancellationToken.None;
        try
        {
            // Without rewards, the error dialog only appears if this showing wasn't cancelled and
            // the tier can still be claimed.
            if (await guildEvents.ClaimGuildTier(liveEvent, tier, token) is { } rewards) OnAnimatedRewardClaimed?.Invoke(new(tier, rewards, cell));
            else if (!token.IsCancellationRequested && guildEvents.CanClaimGuildTier(liveEvent, tier)) CharacterAlertDialog.LoadSomethingWentWrongDialog();
        }
        finally
        {
            // Also runs after a failure or cancellation, so that the tier can be clicked again.
            claimsInProgress.Remove(tier);
            OnRefresh?.Invoke();
        }
    }

    sealed class GuildMilestoneRewardViewModel(GuildMilestonesGridViewModel owner, int tier, PlayerReward reward, int previousTarget, int target)
        : IMilestoneRewardViewModel
    {
        public int Tier => tier;
        public PlayerReward PersonalTierReward => reward;
        public int TargetPoints => target;
        public float SliderValue => MilestoneLayoutExtensions.Share(owner.guildEvents.GetGuildTotal(owner.liveEvent), previousTarget, target);

        /// <summary>
        /// The track is ignored, which is why Handle can pass default. Claimed is tested first, and
        /// a tier that is reached but can't be claimed counts as CompletedIneligible.
        /// </summary>
        public RewardStatus GetRewardStatusForTrack(BattlePassTierRewardType rewardTrack)
        {
            var (guild, liveEvent) = (owner.guildEvents, owner.liveEvent);
            return liveEvent.Progress.GetGuildTierStatus(tier, liveEvent.GuildTiers.Count) == LiveEventTierStatus.Claimed ? RewardStatus.Claimed
                : guild.CanClaimGuildTier(liveEvent, tier) ? RewardStatus.Eligible
                : guild.IsGuildTierReached(liveEvent, tier) ? RewardStatus.CompletedIneligible : RewardStatus.InProgress;
        }

        public void HandleClicked(RewardCell cell, BattlePassTierRewardType rewardTrack) => owner.Handle(this, cell);
    }
}
