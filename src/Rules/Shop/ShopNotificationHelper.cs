using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;

namespace Game.Shop;

/// Determines whether the shop needs a notification badge, because something in it is free.
public sealed class ShopNotificationHelper(ILocalPlayerProvider players, NonFiatIAPBroker nonFiatBroker, ITimeProvider clock, IOffersManager offers)
{
    static readonly string[] quietPacks =
        [.. GameConsts.DailyDiamonds.ORDERED_PACK_IDS, GameConsts.GuildShop.DAILY_PACK_ID, GameConsts.GuildShop.DAILY_MEMBERS_PACK_ID];

    /// The time at which the next free item or daily reward in the shop becomes available. 0 if there is none.
    public long NextGiftTimestamp => nonFiatBroker.AllInstances.Where(item => item.IsFree && (item.IsLocked || item.HasReachedPurchaseLimit))
        .Select(item => clock.Now.toTimestamp() + 1000 * Math.Max(item.LimitTimeRemainingSeconds, item.LockTimeRemainingSeconds))
        .Concat(RewardPacks.Select(pack => pack.nextUnlock)).Where(time => time.isInFuture(clock)).DefaultIfEmpty().Min();

    /// The daily packs with rewards that aren't collected yet. Only one of each type, since the next one starts after it.
    IEnumerable<PlayerRewardsPackData> RewardPacks =>
        players.LocalPlayer?.data.rewardPacks.Where(pack => !quietPacks.Contains(pack.id) && pack.GetNextRewardTier().tier != null)
            .DistinctBy(pack => pack.id) ?? [];

    bool HasRewardPack => RewardPacks.Any(pack => pack.nextUnlock.isInPast(clock));

    public bool DoesShopHaveNotifications() => players.LocalPlayer is { } player
        && (player.data.shopItemInstanceDatas.Exists(item => IsFreeNow(item.Config.uniqueId)) || HasRewardPack
            || HasFreeOfferOrGift(isBackendOffer: false) || HasFreeOfferOrGift(isBackendOffer: true));

    public bool DoesShopTabHaveNotification(ShopLayoutData.TabData tab)
        => tab.sections.Any(section => section.items.Any(item => IsFreeNow(item.config.uniqueId))) || tab.type switch
        {
            ShopLayoutData.TabData.Type.LocalOffers => HasRewardPack || HasFreeOfferOrGift(isBackendOffer: false),
            ShopLayoutData.TabData.Type.RemoteOffers => HasFreeOfferOrGift(isBackendOffer: true),
            _ => false,
        };

    bool IsFreeNow(string? uniqueId) => nonFiatBroker.TryGetIAP(uniqueId) is { IsFree: true, HasReachedPurchaseLimit: false, IsLocked: false };

    bool HasFreeOfferOrGift(bool isBackendOffer)
        => offers.AllOfferPanelViewModels.Any(panel => panel.IsBackendOffer == isBackendOffer && panel.ShouldShowInShop && IsGift(panel));

    bool IsGift(IBaseOfferPanelViewModel panel) => panel.IsFree && (!panel.IsCollectingOffer || panel.NextUnlock.isInPast(clock))
        ? panel is not IOfferPanelViewModel { IsAdGated: true }
        : panel is ICompositeOfferViewModel { IsCurrentFree: true } || panel.HasActiveGift;
}
