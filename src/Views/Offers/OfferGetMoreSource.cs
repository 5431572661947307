/*
 * Suggests a shop offer to a player who needs more of an item. Find picks the offer with the
 * largest matching reward, and Row turns it into a list entry that opens the shop at that offer.
 */
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.Offers.Panels;
using Game.Screens.Routing;
using Game.Shop;
using Infrastructure.Chance;
using Infrastructure.Localization;

namespace Game.Offers;

/// Finds the offer that contains the largest amount of an item, for the dialog that lists where the player can get more of it.
sealed class OfferGetMoreSource(IOffersManager offers, MapScreensManager router) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.ShopOffer];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
    {
        // Offers are grouped by their largest single matching reward, not by the sum: 50 and 30
        // count as 50. Offers without a match get 0 and are dropped.
        var best = offers.AllOfferPanelViewModels
            .Where(offer => offer is { IsDailyOffer: false, IsExpired: false, ShouldShowInShop: true })
            .GroupBy(offer => offer.Rewards.Where(viewModel.IsMatchingReward).Select(reward => reward.amount).DefaultIfEmpty().Max())
            .Where(group => group.Key > 0).MaxBy(group => group.Key)?.ToList();
        // Among equally good offers one is chosen at random: with amounts of 100, 100 and 40, one
        // of the first two.
        return best == null ? [] : [Row(best[GameRandom.Next(best.Count)])];
    }

    GetMoreGenericListItemViewModel Row(IBaseOfferPanelViewModel offer) =>
        new(GetMoreSourceType.ShopOffer, "GetMore.ItemTitle.SpecialOffer".Translate(), new IconPicture("gift"),
            () => router.Open(new ShopRequestedSignal(new() { offerToFocus = offer })))
        {
            Closes = ClosedScreensKind.Dialog,
            ProductId = offer.AnalyticsId,
        };
}
