using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;

namespace Game.Guilds.GuildShop;

/// Manages the guild shop: its daily items, packs that benefit the whole guild, and the daily coins from such packs.
public interface IGuildShopManager
{
    event Action? OnDataRefreshed;

    /// Raised with the total of collected coins.
    event Action<PlayerReward>? OnAnimateClaimCoins;

    bool HasGuildCoinRewardsOrPacks { get; }
    int CountOfGuildCoinsToCollect { get; }
    int CountOfGuildCoinsToCollectTomorrow { get; }

    /// The uncollected gifts from other members.
    (int Packs, int Coins) CountOfUnclaimedGuildMemberRewards { get; }

    /// True if coins or gifts can be collected.
    bool ShouldShowRewardNotification { get; }
    int SecondsToNextRefresh { get; }

    IReadOnlyList<ShopItemSingleViewModel> ViewModelItems { get; }
    IReadOnlyList<IBaseOfferPanelViewModel> OfferPanelViewModels { get; }

    /// The item to which the shop scrolls when it opens.
    ShopItemSingleViewModel? ShopItemToFocusOn { get; set; }

    /// False if the player has already paid for new goods today.
    bool IsPayerRefreshAllowed { get; }

    /// Replaces the items if a new day has begun, or at any time after a payment with diamonds or an advertisement.
    void Refresh(bool isPayedRefresh = false, bool isAdRefresh = false);

    /// Replaces the items for diamonds. False if the player has too few, or has already done so today.
    bool TryPayedRefresh();

    /// Collects the gifts from other members. If there are none, collects today's coins.
    void HandleClaim();
    bool IsOfferAllowedByLimit(string offerId);

    /// Creates a text with one line for each pack that gives coins today or tomorrow. False if there is none.
    bool TryBuildGuildCoinsTooltipDescription(bool isForTomorrow, out string description);
}
