using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.Wording;

namespace Game.Guilds.GuildShop;

/// The part that manages packs that also give something to the other guild members.
public sealed partial class GuildShopManager
{
    /// The guild shop's offers for each range of player levels. They are copies, since the content's table must not be changed.
    readonly Dictionary<GuildShopDataConfig, OfferData[]> offers = [];
    readonly Dictionary<Offer, IOfferPanelViewModel> knownPanels = [];

    void ShowOffers(IPlayer player)
    {
        if (!store.IsReady) return;
        var shop = content.GetGuildShopDataConfig(player.Level);
        if (shop != null && !offers.ContainsKey(shop)) offers[shop] = [.. shop.Offers.Select(offer => offer.Copy())];
        OfferPanelViewModels = shop == null ? [] : [.. offers[shop].Where(IsWanted).Select(offer => Panel(offer, player)).OfType<IOfferPanelViewModel>()];
    }

    /// True if the guild shop should offer this pack now. False while an earlier one still gives the player guild coins each day, or while its purchase is
    /// pending.
    bool IsWanted(OfferData offer) => offer.UniqueIdWithFallback is var id && IsOfferAllowedByLimit(id)
        && Packs.FirstOrDefault(pack => pack.id == id)?.GetNextRewardTier().tier == null
        && !(id == GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID && orders.HasPendingWithBundleId(id));

    IOfferPanelViewModel? Panel(OfferData data, IPlayer player)
    {
        data.UpdateStringsFromLocKeys();
        var offer = store.RegisterOfferIAP(data);
        if (!data.wasOfferedToPlayer && offer.IsRelevantForCoreSegment(player.CoreSegment)) offer.StartOffer();
        if (!offer.IsAvailableForPurchase) return null;
        return knownPanels.TryGetValue(offer, out var known) ? known : knownPanels[offer] = panels.Create(offer, OfferDesignation.Shop);
    }
}
