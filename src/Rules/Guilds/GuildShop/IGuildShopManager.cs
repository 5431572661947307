using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;

namespace Game.Guilds.GuildShop;

/// The guild's shop: other goods every day, packs from which the whole guild has something, and the coins that such packs bring day by day.
public interface IGuildShopManager
{
    event Action? OnDataRefreshed;

    /// With all coins that have just been collected.
    event Action<PlayerReward>? OnAnimateClaimCoins;

    bool HasGuildCoinRewardsOrPacks { get; }
    int CountOfGuildCoinsToCollect { get; }
    int CountOfGuildCoinsToCollectTomorrow { get; }

    /// What mates have bought for the player.
    (int Packs, int Coins) CountOfUnclaimedGuildMemberRewards { get; }

    /// Something can be taken now.
    bool ShouldShowRewardNotification { get; }
    int SecondsToNextRefresh { get; }

    IReadOnlyList<ShopItemSingleViewModel> ViewModelItems { get; }
    IReadOnlyList<IBaseOfferPanelViewModel> OfferPanelViewModels { get; }

    /// The shop was opened for it.
    ShopItemSingleViewModel? ShopItemToFocusOn { get; set; }

    /// Once a day.
    bool IsPayerRefreshAllowed { get; }

    /// New goods come with a new day, or at once for diamonds or an advertisement.
    void Refresh(bool isPayedRefresh = false, bool isAdRefresh = false);

    /// False where the player has too few diamonds, or has done so today.
    bool TryPayedRefresh();

    /// First what mates have bought, then the coins of this day.
    void HandleClaim();
    bool IsOfferAllowedByLimit(string offerId);

    /// A line for each pack that brings coins today, or tomorrow. False where there is none.
    bool TryBuildGuildCoinsTooltipDescription(bool isForTomorrow, out string description);
}
