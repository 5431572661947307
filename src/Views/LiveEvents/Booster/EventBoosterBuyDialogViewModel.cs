using Game.Offers;
using Game.Passes;
using Game.Rewards;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.LiveEvents.Booster;

/// Opens the dialog that sells the booster of a live event, which adds a second row of rewards.
public readonly record struct ShowEventBoosterBuyDialogSignal(LiveEvent LiveEvent);

/// The content of the dialog for buying a live event's booster, which unlocks a second row of rewards: all these rewards, and those that the player would get
/// immediately for his points. They can also be bought doubled.
public sealed class EventBoosterBuyDialogViewModel(IOffersManager offers)
{
    const int Double = 2;

    public Offer? Offer { get; private set; }
    public Offer? DoubleOffer { get; private set; }
    public bool IsDoubleRewardsSelected { get; private set; }
    public List<PlayerReward> AllRewards { get; } = [];
    public List<PlayerReward> EligibleRewards { get; } = [];
    public LiveEvent? CurrentEvent { get; private set; }

    public bool IsDoubleRewardsAvailable => DoubleOffer is { IsPurchasable: true, HasProduct: true };
    public Offer? SelectedOffer => IsDoubleRewardsSelected && IsDoubleRewardsAvailable ? DoubleOffer : Offer;

    public string ScreenTitle
    {
        get
        {
            var title = "LiveEvents.Booster.PurchaseDialog.Title".Translate();
            return IsDoubleRewardsSelected && IsDoubleRewardsAvailable ? $"{Double}x {title}" : title;
        }
    }

    public void Init(LiveEvent liveEvent)
    {
        (CurrentEvent, IsDoubleRewardsSelected) = (liveEvent, false);
        (Offer, DoubleOffer) = (Find(doublePass: false), Find(doublePass: true));
        if (Offer is null)
            VududuzLogger.LogReportedErrorOnce($"Event {liveEvent.Id} reached the booster buy dialog with no available offer.",
                $"eventBoosterBuyDialog.missingOffer.{liveEvent.Id}");
        FillRewards();

        Offer? Find(bool doublePass) => offers.TryGetLiveEventPassOffer(liveEvent.Data.numericId, doublePass)?.Offer;
    }

    public void SetDoubleRewardsSelected(bool isSelected)
    {
        if (isSelected == IsDoubleRewardsSelected) return;
        IsDoubleRewardsSelected = isSelected;
        FillRewards();
    }

    void FillRewards()
    {
        AllRewards.Clear();
        EligibleRewards.Clear();
        var multiplier = IsDoubleRewardsSelected ? Double : 1;
        foreach (var (tier, goal) in CurrentEvent!.PaidPersonalTiers.Index())
            foreach (var reward in goal.rewards ?? [])
            {
                AllRewards.AddMultipliedReward(reward, multiplier);
                if (CurrentEvent.Progress.GetStatus(tier, BattlePassTierRewardType.PremiumTier) == LiveEventTierStatus.Completed)
                    EligibleRewards.AddMultipliedReward(reward, multiplier);
            }
    }
}
