using Game.Analytics;
using Game.Players;
using Game.Rewards;
using Game.Shop;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Offers;

/// An offer that can be bought. Data contains both the definition and the saved state.
public sealed partial class Offer(
    OfferData data, ITimeProvider clock, PurchasedLocalOffers purchasedLocalOffers, IAnalyticsManager analytics, ILocalPlayerProvider players,
    IProjectContextSignalBus signals) : IAPBase
{
    PlayerRewardsPackData? rewardsPack;

    public OfferData Data { get; } = data;

    /// True if the player has already received the offer's pack in another way. The offer is then only marked as purchased.
    public bool IsActivatingRewardPackOnly { get; set; }

    public string Id => Data.UniqueIdWithFallback;
    public override string DisplayName => string.IsNullOrEmpty(Data.displayName) ? base.DisplayName : Data.displayName;
    public override string BundleId => Data.id ?? "";
    public override string UniqueIdWithFallback => Data.UniqueIdWithFallback;
    public override string AnalyticsIdWithFallback => Data.AnalyticsIdWithFallback;
    public override decimal USDPriceForAnalytics => Data.tier;
    public override PurchaseCurrency currency => Data.currency;

    public override int inappCurrencyPrice => currency switch
    {
        PurchaseCurrency.Diamonds => GoldSystem.CostPerOffer(Data),
        PurchaseCurrency.RewardedAd or PurchaseCurrency.Fiat => 0,
        _ => throw new NotSupportedException($"The offer {Id} can't be paid in {currency}."),
    };

    /// The rewards of the offer. If the player can choose its contents, only the selected rewards.
    public override IReadOnlyList<PlayerReward> Rewards => Data.IsPackBuilderOffer ? Data.packBuilderData!.GetSelectedRewards() : Data.rewards ?? [];
    public override IReadOnlyList<PlayerReward> allRewards
        => Data.IsPackBuilderOffer ? Rewards : field ??= RewardsPack?.tiers?.SelectMany(tier => tier.rewards ?? []).ToList() ?? Data.rewards ?? [];
    public override IReadOnlyList<PlayerReward> HeroRewards => [.. allRewards.Where(reward => reward.rewardType == RewardType.hero)];

    public override string DeliveryText => RewardsPack?.GetTiersCountWithoutInstant() is > 1 and var days ? "Shop.EveryDayFor".Translate(("days", days)) : "";

    public int TimesPurchased => Data.GetPurchasedAmount(purchasedLocalOffers);
    public bool DidPurchase => Data.didPurchase || TimesPurchased > 0;
    public bool IsInStock => Data.IsInStock(TimesPurchased);
    public bool IsPurchasable => IsInStock;
    public bool IsExpired => !Data.isIndefinite && Data.endTime.isInPast(clock);
    public bool IsAvailableForPurchase => Data.wasOfferedToPlayer && !IsExpired && (!DidPurchase || IsInStock);
    public bool IsCollectingOffer => !IsGuildShopOffer && DidPurchase && RewardsPack?.GetNextRewardTier().tier != null;

    /// True if the offer is available for this segment of players, who are grouped by how much they play and spend. Offers without segments are available for
    /// all.
    public bool IsRelevantForCoreSegment(string? segment)
        => Data.segments is not [_, ..] segments || segments.Contains(PlayerCoreSegmentsExtensions.GetCoreSegment(segment));

    /// The pack with daily rewards, if the offer contains one. After the purchase, this is the player's own pack.
    public PlayerRewardsPackData? RewardsPack
    {
        get
        {
            if (!Data.IsDailyOffer || rewardsPack != null) return rewardsPack;
            var reward = Data.rewards![0];
            if (DidPurchase)
            {
                rewardsPack = players.LocalPlayer?.GetRewardPack(reward.itemId);
                if (rewardsPack != null || !GameConsts.GuildShop.OFFER_SERIAL_IDS.Contains(reward.itemId)) return rewardsPack;
            }
            return rewardsPack = reward.ConvertToRewardsPack(clock);
        }
    }

    public void RefreshRewardPack() => rewardsPack = null;

    /// True if the offer can be bought. Not possible while the player hasn't chosen its complete contents.
    public override bool IsOnSale(int quantity) => quantity == 1 && !IsExpired && IsInStock && Rewards.Count > 0;

    public void StartOffer()
    {
        Data.wasOfferedToPlayer = true;
        InitEndTime();
        signals.TryFire(new OfferStateChangedSignal(this));
    }

    public void InitEndTime()
    {
        if (Data.hours >= 1) Data.endTime = clock.Now.toTimestamp() + Data.hours * TimeSpan.MillisecondsPerHour;
        else if (Data.offeringStartTime.IsInPastOrEqual(clock) && Data.offeringEndTime.isInFuture(clock)) Data.endTime = Data.offeringEndTime;
    }

    public override void ActivateIAP(IPlayer localPlayer, int quantity = 1)
    {
        Data.didPurchase = true;
        var player = localPlayer.data;
        player.didUseFiat |= !IsActivatingRewardPackOnly && currency == PurchaseCurrency.Fiat;
        player.offerTier = Math.Max(player.offerTier, Data.tier);
        if (IsActivatingRewardPackOnly) return;
        Data.IncrementPurchaseCount(purchasedLocalOffers);
        analytics.ReportOfferPurchased(AnalyticsIdWithFallback, Data);
        signals.TryFire(new OfferStateChangedSignal(this));
    }
}
