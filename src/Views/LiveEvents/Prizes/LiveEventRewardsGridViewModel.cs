/*
 * Turns the personal tiers of a live event into the reward models that the grid draws, and handles
 * the clicks on them. Factory.Create runs the private constructor, which builds the rows once;
 * status, points and booster state are read from the event anew whenever a model is asked. A click
 * goes from the nested model to Handle, which shows a tooltip or claims the reward and then raises
 * the events for the view. ViewEnabled and ViewDisabled bracket the time in which changes of the
 * event are passed on as OnRefresh.
 */
using Game.LiveEvents.Booster;
using Game.Offers;
using Game.Passes;
using Game.Rewards;
using Game.Screens.Tooltips;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Passes.BattlePassTierRewardType;
using static Game.Screens.Tooltips.InfoTooltipProperties;

namespace Game.LiveEvents.Prizes;

/// The player's rewards in a live event, and the additional ones that the event's booster unlocks after it was bought.
public sealed class LiveEventRewardsGridViewModel : IMilestoneRewardsGridViewModel
{
    readonly LiveEvent liveEvent;
    readonly Factory services;
    readonly SubscriptionSet subscriptionSet = new();

    LiveEventRewardsGridViewModel(LiveEvent liveEvent, Factory services)
    {
        (this.liveEvent, this.services) = (liveEvent, services);
        // BuildPrizes is lazy, but InRows enumerates it here, so tiers are read and errors logged
        // during construction. The fields must be assigned before, since the iterator uses them.
        Rows = BuildPrizes().InRows(liveEvent.PersonalTiers.Sum(tier => tier.rewards?.Count ?? 0));
    }

    public sealed record Factory(ILiveEventsManager LiveEvents, IProjectContextSignalBus Signals, IOffersManager Offers)
    {
        public LiveEventRewardsGridViewModel Create(LiveEvent liveEvent) => new(liveEvent, this);
    }

    public event Action? OnRefresh;
    public event Action<AnimatedClaimedRewardsEventArgs>? OnAnimatedRewardClaimed;

    public IReadOnlyList<IReadOnlyList<IMilestoneRewardViewModel>> Rows { get; }
    public bool HasPaidTiers => liveEvent.HasValidPaidTier;
    public bool HasUnclaimedRewards => liveEvent.Progress.UnclaimedCount > 0;

    /// The offer for the event's booster, which unlocks additional rewards. Null if it isn't available or already bought.
    public Offer? BoosterOffer => liveEvent is { IsEnded: false, HasValidPaidTier: true, IsPaidTierActivated: false }
        && services.Offers.TryGetLiveEventPassOffer(liveEvent.Data.numericId, doublePass: false) is { IsPurchasable: true } panel ? panel.Offer : null;

    public void PurchasePaidTierClicked() => services.Signals.TryFire(new ShowEventBoosterBuyDialogSignal(liveEvent));

    public void ViewEnabled()
    {
        // Drops an earlier subscription first, so a second call without ViewDisabled doesn't raise
        // OnRefresh twice per signal.
        subscriptionSet.Dispose();
        subscriptionSet.To<LiveEventSubscriptionStateChangedSignal>(services.Signals, change =>
        {
            // The signal is raised for other live events too, so the id decides.
            if (change.liveEvent.Id == liveEvent.Id) OnRefresh?.Invoke();
        });
    }

    public void ViewDisabled() => subscriptionSet.Dispose();

    /// Creates the displayed rewards of the live event: the first reward of each tier. Logs an error for tiers without rewards.
    IEnumerable<IMilestoneRewardViewModel> BuildPrizes()
    {
        // Start of the next reward's progress section. With targets 100 and 300, the second
        // section runs from 100 to 300. A skipped tier leaves this value alone, so the following
        // section spans it.
        var previous = 0;
        foreach (var (index, tier) in liveEvent.PersonalTiers.Index())
        {
            if (tier.rewards is not [var reward, ..])
            {
                VududuzLogger.LogReportedError($"Personal tier at {index} has no rewards.");
                continue;
            }
            // Free and paid rewards are paired by tier index. Without a counterpart the error is
            // logged and the free reward is still shown alone.
            var paid = HasPaidTiers && liveEvent.PaidPersonalTiers.TryGetAtIndexSilent(index)?.rewards is [var better, ..] ? better : null;
            if (HasPaidTiers && paid is null)
                VududuzLogger.LogReportedError($"Paid Personal tier at {index} is null, even though the event supports paid tiers.");
            yield return new PersonalLiveEventRewardViewModel(this, index, reward, paid, previous, tier.target);
            previous = tier.target;
        }
    }

    void Handle(PersonalLiveEventRewardViewModel prize, RewardCell cell, BattlePassTierRewardType track)
    {
        // The locked paid track is tested first, so its rewards can't reach ClaimRewards even if
        // the points suffice.
        if (track == PremiumTier && !liveEvent.IsPaidTierActivated) cell.DisplayTooltip(liveEvent.IsLive && BoosterOffer is not null ? WithBoosterLink : null);
        else if (liveEvent.Progress.GetStatus(prize.Tier, track) != LiveEventTierStatus.Completed) cell.DisplayTooltip();
        else
        {
            // Raised before OnRefresh, so that the view can take its snapshot of the cell before
            // the row is redrawn. A null result skips the animation, but the refresh still
            // follows.
            if (services.LiveEvents.ClaimRewards(liveEvent, prize.Tier, track) is { } rewards) OnAnimatedRewardClaimed?.Invoke(new(prize.Tier, rewards, cell));
            OnRefresh?.Invoke();
        }
    }

    InfoTooltipProperties WithBoosterLink(InfoTooltipProperties properties) => properties with
    {
        FooterCenterText = "",
        FooterLeftText = "LiveEvents.PaidTierRewards.Tooltip.FooterText".Translate(),
        FooterButton = new ButtonProperties("LiveEvents.Booster.Badge.Tooltip.ButtonText".Translate(), PurchasePaidTierClicked, Alignment.Right),
    };

    sealed class PersonalLiveEventRewardViewModel(LiveEventRewardsGridViewModel owner, int tier,
        PlayerReward reward, PlayerReward? paid, int previousTarget, int target) : IMilestoneRewardViewModel
    {
        public int Tier => tier;
        public PlayerReward PersonalTierReward => reward;
        /// <summary>
        /// An empty paid reward counts as none, so the view creates no slot for it.
        /// </summary>
        public PlayerReward? PaidPersonalTierReward => paid.IsNullOrEmpty() ? null : paid;
        public bool HasDoubleRewards => owner.liveEvent.Progress.HasDoubleRewards;
        public bool IsPaidTierUnlocked => owner.liveEvent.IsPaidTierActivated;
        public int TargetPoints => target;
        /// <summary>
        /// With a section from 100 to 300, 150 points give 50 / 200 = 0.25. Points below 100 give
        /// 0, and from 300 on it stays 1.
        /// </summary>
        public float SliderValue => MilestoneLayoutExtensions.Share(owner.services.LiveEvents.GetScores(owner.liveEvent).Points, previousTarget, target);

        public RewardStatus GetRewardStatusForTrack(BattlePassTierRewardType rewardTrack) => owner.liveEvent.Progress.GetStatus(tier, rewardTrack) switch
        {
            LiveEventTierStatus.Claimed => RewardStatus.Claimed,
            LiveEventTierStatus.Completed =>
                rewardTrack == FreeTier || rewardTrack == PremiumTier && IsPaidTierUnlocked ? RewardStatus.Eligible : RewardStatus.CompletedIneligible,
            _ => RewardStatus.InProgress,
        };

        public void HandleClicked(RewardCell cell, BattlePassTierRewardType rewardTrack) => owner.Handle(this, cell, rewardTrack);
    }
}
