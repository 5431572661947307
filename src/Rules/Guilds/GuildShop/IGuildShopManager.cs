using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;

namespace Game.Guilds.GuildShop;

/// The guild's shop: other goods every day, packs from which the whole guild has something, and the coins that such packs bring day by day.
public interface IGuildShopManager
{
    event Action? OnDataRefreshed;

    /// Comes with the sum of the collected coins.
    event Action<PlayerReward>? OnAnimateClaimCoins;

    bool HasGuildCoinRewardsOrPacks { get; }
    int CountOfGuildCoinsToCollect { get; }
    int CountOfGuildCoinsToCollectTomorrow { get; }

    /// The gifts from other members that the player hasn't collected yet.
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

    /// New goods come with a new day, or at once for diamonds or an advertisement.
    void Refresh(bool isPayedRefresh = false, bool isAdRefresh = false);

    /// False where the player has too few diamonds, or has done so today.
    bool TryPayedRefresh();

    /// Collects first the gifts of other members, then today's coins.
    void HandleClaim();
    bool IsOfferAllowedByLimit(string offerId);

    /// Describes each pack that gives coins today or tomorrow, line by line. False if there is none.
    bool TryBuildGuildCoinsTooltipDescription(bool isForTomorrow, out string description);
}
