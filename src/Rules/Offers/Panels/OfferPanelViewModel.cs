using Game.Ads;
using Game.Characters;
using Game.Passes;
using Game.Rewards;
using Game.Shop;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Offers.Panels;

/// The panel of a single offer: determines the visible buttons, times and badges.
public sealed class OfferPanelViewModel(Offer offer, OfferDesignation designation, OfferPanelDependencies deps)
    : AbstractOfferPanelViewModel(offer, designation, deps), IOfferPanelViewModel, IOfferPanelViewModelHolder
{
    const int MAX_ALLOWED_REWARDS = 10;
    bool shouldShowInShop = true;

    /// The composite offer, a panel with several offers, to which this offer belongs. Null if none.
    public CompositeOfferViewModel? Composite { get; internal set; }

    public OfferPanelViewModel Current => this;

    /// The character shown on the panel, for example the new hero for whom the offer was created. Null if there is none.
    public ICharacter? CharacterAvatar { get; private set; }

    public override float Height => 430;
    public int PossibleGiftPositions => 4;

    /// The rewards. For a pack with daily rewards, the total of all days.
    public override IReadOnlyList<PlayerReward> Rewards => (Offer.Rewards is [{ rewardType: RewardType.dailyPack } pack]
        ? Deps.RewardsSorter.ReturnSortedCollection(GoldSystem.MergedPackRewards(pack, Deps.TimeProvider))
        : Offer.Rewards).Take(MAX_ALLOWED_REWARDS).ToList();
    public PlayerReward? RewardPack => Offer.Rewards.FirstOrDefault(reward => reward.rewardType == RewardType.dailyPack);

    public bool IsAdGated => Offer.currency == PurchaseCurrency.RewardedAd;
    public override bool ShouldShowInShop => shouldShowInShop && !LacksAd;
    public override bool IsDailyOffer => Data.IsDailyOffer;
    public override bool IsCollectingOffer => Offer.IsCollectingOffer;
    public override long NextUnlock => Offer.RewardsPack?.nextUnlock ?? 0;
    public bool IsPremiumBattlePassOffer => Offer.IsPremiumPassOffer;
    public bool IsExtraBuilderOffer => Offer.IsExtraBuilderOffer;

    public override string SubtitleText => Data switch
    {
        { subtitle: { Length: > 0 } subtitle } => subtitle,
        { IsDailyOffer: true } => GameConsts.Shop.Offers.OfferDailyOfferSubtitle,
        _ => "",
    };
    public override string RibbonText => base.RibbonText is "" && IsBonus ? "General.Bonus".Translate() : base.RibbonText;
    public bool IsBonus => Offer.IsBonus;

    public override string BuyButtonTopText => IsLocked && Composite is StringCompositeOfferViewModel ? "Shop.BuyPrevious".Translate()
        : IsAdGated ? ""
        : IsExtraBuilderOffer ? "Empire.ExtraBuilderOffer.OfferButton.TopText".Translate().InCapitals()
        : base.BuyButtonTopText;
    public override string FreeText => IsAdGated ? "General.Watch".Translate() : base.FreeText;

    public bool ShouldShowPurchaseButton => IsAdGated || (IsCollectingOffer || IsFreeNow ? Offer.IsSubOffer && IsFree : true);
    public bool IsPurchaseInteractable => ShouldShowPurchaseButton && Offer.IsInStock && !IsLocked && !IsExpired && Composite?.IsPurchaseAllowed(this) != false;
    public bool IsButtonInteractable => !ShouldShowPurchaseButton || IsPurchaseInteractable && !LacksAd;

    /// True if another offer must be bought first.
    public bool IsLocked => Composite?.IsLocked(this) == true;

    public bool ShouldShowCollectButton => IsCollectingOffer && IsPackCollectable || IsFreeNow;
    public bool ShouldShowCollectNotification => Designation != OfferDesignation.Popup && ShouldShowCollectButton;
    public string CollectButtonLeftText => (!IsFreeNow ? "General.Collect"
        : Designation == OfferDesignation.Popup && !Offer.IsSubOffer ? "Shop.GoToShop"
        : IsPack ? "General.Claim"
        : "Shop.ClaimFree").Translate();

    /// The next reward of a pack with daily rewards that the player has bought. Null if a reward can be collected now, or if there is no such pack.
    public PlayerReward? NextPackReward
        => IsCollectingOffer && !IsPackCollectable ? Offer.RewardsPack?.GetNextRewardTier().tier?.rewards?.FirstOrDefault() : null;

    /// The seconds until the player can collect the next reward of a pack that he has bought. 0 only if it can be collected now.
    public long NextUnlockedTierSeconds
        => NextUnlock.IsInPastOrEqual(Deps.TimeProvider) ? 0 : Math.Max(1, NextUnlock.LocalSecondsUntilTimestamp(Deps.TimeProvider));

    public bool IsPack => Offer.RewardsPack is not null;
    public string CalendarBadgeText => (Offer.IsGuildShopOffer || !DidPurchase) && Offer.RewardsPack?.GetTiersCountWithoutInstant() is > 0 and var days
        ? "General.DaysCount".Translate(("Days", days))
        : "";

    /// True if a click on the offer's button opens the calendar of a pack that the player has bought.
    public bool OpensCalendar => !IsAdGated && IsPack && DidPurchase && !Offer.IsGuildShopOffer;
    public CalendarClickedEventArgs Calendar => new(TitleText, Offer.RewardsPack!, DidPurchase);

    public bool ShouldShowRewardsGallery => !IsPremiumBattlePassOffer;
    public override bool ShouldShowTimer => Offer.IsSubOffer || !IsIndefinite && Offer.IsInStock;

    protected override bool ShouldShowStockCounter => Composite?.ShouldShowStockCounter != false;

    bool IsFreeNow => IsFree && !DidPurchase && !IsAdGated;
    bool IsPackCollectable => IsPack && NextUnlockedTierSeconds == 0;

    /// True if the offer is paid for by watching an advertisement, but none is ready now.
    bool LacksAd => IsAdGated && !Deps.AdsManager.IsAdReady(AdPlacements.PLACEMENT_REWARDED_OFFER);

    public PassType? TryGetPassType() => Offer.TryGetPassType();
    public int? TryGetLiveEventNumericId() => Offer.TryGetLiveEventNumericId();
    public void SetShouldShowInShop(bool shouldShow) => shouldShowInShop = shouldShow;

    public override bool Init()
    {
        if (IsAdGated) Deps.AdsManager.RequestLoadPlacement(AdPlacements.PLACEMENT_REWARDED_OFFER);
        if (Offer.BundleId == GameConsts.Shop.Offers.FREE_SERVER_BUNDLE_ID) Deps.AdsManager.RequestLoadPlacement(AdPlacements.PLACEMENT_DOUBLE_FREE_PACK);
        if (Data.IsPackBuilderOffer) return Refuse("PackBuilderOffers should not be handled by this class.");
        if (!IsDailyOffer && Rewards.Count == 0) return Refuse($"Offer validation failed: unexpected rewardsCount (0), expected max. {MAX_ALLOWED_REWARDS}");
        CharacterAvatar ??= Data.Layout.characterId is > 0 and var heroId ? Deps.CharacterFactory.CreateCharacterForPreviewAgnostic(heroId) : null;
        return true;
    }

    /// What a popup with this offer does when the player clicks the price. Offers for real money are bought there; for all others, the popup opens the shop.
    public override OfferPopupPurchaseAction GetOfferPopupPurchaseAction(Offer item) => item.currency == PurchaseCurrency.Fiat
        ? new(shouldClose: Offer.TimesPurchased + 1 == Data.maxPurchaseAmount || IsExtraBuilderOffer
            || IsPremiumBattlePassOffer, shouldPurchase: true, shouldOpenShop: false)
        : new(shouldClose: true, shouldPurchase: false, shouldOpenShop: true);

    /// Reads the player's pack of daily rewards again, if this offer sells one. Call it when the pack has changed.
    public void RefreshRewardPack() => Offer.RefreshRewardPack();
}
