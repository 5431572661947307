using Game.Offers;

namespace Game.Guilds.GuildShop;

/// Sells the pack that also gives something to all other guild members. The player pays only when the server has confirmed the purchase.
public interface IGuildShopDiamondPurchaseController
{
    bool CanHandle(Offer? offer);

    /// Buys a pack that also gives something to the other guild members. Both results are false if the purchase was declined. After a timeout, the purchase
    /// is completed later, even after a restart. If the shop is closed then, a message informs the player.
    Task<(bool didPurchase, bool didTimeout)> PurchaseAsync(Offer? offer, CancellationToken screenClosed);
}

/// Tells a player who waits for his purchase in the guild shop that it is delayed or was declined.
public interface IGuildShopPurchaseDialogs
{
    void ReportDelayed();
    void ReportDeclined();
}
