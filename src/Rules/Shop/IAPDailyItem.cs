using Game.Analytics;
using Game.Offers;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Shop;

/// A pack that gives diamonds for several days.
public sealed class IAPDailyItem(IAnalyticsManager analytics, ILocalPlayerProvider players) : IAPItem
{
    public PlayerRewardsPackData? rewardsPackData => field ??= DataLoader.GetRewardsPackBySerialId(SerialId);

    public override int itemValue => rewardsPackData?.tiers?.Count ?? 0;
    public override PurchaseableItemTypes itemType => PurchaseableItemTypes.DailyDiamondsPack;
    public override bool ShouldExcludeFromShop => true;
    public override IReadOnlyList<PlayerReward> Rewards => field ??= [new(RewardType.dailyPack, 1, SerialId, PurchaseableItemTypes.BuyDiamonds)];

    public IReadOnlyList<PlayerReward> onPurchaseRewards => RewardsOf(0);

    /// The rewards that the pack gives on the day after the purchase. Empty for packs that last only one or two days.
    public IReadOnlyList<PlayerReward> onSecondDayRewards => itemValue < 3 ? [] : RewardsOf(1);

    public int TotalDiamonds => rewardsPackData?.tiers?.SelectMany(tier => tier.rewards ?? [])
        .Where(reward => reward.rewardType == RewardType.diamond).Sum(reward => reward.amount) ?? 0;

    public override string DeliveryText => "DailyDiamonds.Offer".Translate(
        ("now", AmountOf(onPurchaseRewards).ToGameString()), ("daily", AmountOf(onSecondDayRewards).ToGameString()),
        ("days", rewardsPackData?.GetTiersCountWithoutInstant() ?? 0), ("total", TotalDiamonds.ToGameString(allowRounding: false)));

    int SerialId => GameConsts.DailyDiamonds.PackIdToSerialId(BundleId);

    /// True if the player can buy this pack of daily diamonds. He can only have one at a time, and must first collect all rewards of the last one.
    public override bool IsOnSale(int quantity) => quantity == 1 && players.LocalPlayer?.GetDiamondsRewardPack() is null;

    public override void ActivateIAP(IPlayer localPlayer, int quantity) => analytics.ReportOfferPurchased(AnalyticsIdWithFallback);

    public static int AmountOf(IReadOnlyList<PlayerReward>? rewards) => rewards is [var first, ..] ? first.amount : 0;

    IReadOnlyList<PlayerReward> RewardsOf(int day) => rewardsPackData?.tiers?.ElementAtOrDefault(day)?.rewards ?? [];
}
