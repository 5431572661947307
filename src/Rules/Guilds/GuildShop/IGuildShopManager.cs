using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;

namespace Game.Guilds.GuildShop;

/// Manages the guild shop: its daily items, packs that benefit the whole guild, and the daily coins from such packs.
public interface IGuildShopManager
{
    event Action? OnDataRefreshed;

    /// Raised with the total when the player has collected guild coins, so that the guild shop animates them.
    event Action<PlayerReward>? OnAnimateClaimCoins;

    bool HasGuildCoinRewardsOrPacks { get; }
    int CountOfGuildCoinsToCollect { get; }
    int CountOfGuildCoinsToCollectTomorrow { get; }

    /// The numbers of gifts from other guild members that the player hasn't collected yet: packs of guild coins, and smaller gifts of a few coins.
    (int Packs, int Coins) CountOfUnclaimedGuildMemberRewards { get; }

    /// True if the player can collect coins or gifts in the guild shop.
    bool ShouldShowRewardNotification { get; }
    int SecondsToNextRefresh { get; }

    IReadOnlyList<ShopItemSingleViewModel> ViewModelItems { get; }
    IReadOnlyList<IBaseOfferPanelViewModel> OfferPanelViewModels { get; }

    /// The item to which the guild shop scrolls when it is shown. Null for none.
    ShopItemSingleViewModel? ShopItemToFocusOn { get; set; }

    /// False if the player has already paid for new items in the guild shop today.
    bool IsPayerRefreshAllowed { get; }

    /// Replaces the items that the guild shop offers if a new day has begun. After a payment with diamonds or an advertisement, replaces them at any time.
    void Refresh(bool isPayedRefresh = false, bool isAdRefresh = false);

    /// Lets the player pay diamonds for new items in the guild shop. False if he has too few, or has already done so today.
    bool TryPayedRefresh();

    /// Collects the gifts that the player got because other guild members bought guild coins. If there are none, collects the guild coins that his packs give
    /// today.
    void HandleClaim();
    bool IsOfferAllowedByLimit(string offerId);

    /// Creates a text with one line for each pack that gives guild coins today or tomorrow. False if there is no such pack.
    bool TryBuildGuildCoinsTooltipDescription(bool isForTomorrow, out string description);
}
