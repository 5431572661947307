using Game.Offers;

namespace Game.Guilds.GuildShop;

/// Sells the pack from which each mate has something at once: it is paid when the server has told them.
public interface IGuildShopDiamondPurchaseController
{
    bool CanHandle(Offer? offer);

    /// Neither of the two when it was refused. One that takes too long is still open: it is finished later, even after the next start, and comes by letter if the shop is closed by then.
    Task<(bool didPurchase, bool didTimeout)> PurchaseAsync(Offer? offer, CancellationToken screenClosed);
}

/// What the player who waits is told.
public interface IGuildShopPurchaseDialogs
{
    void TellDelayed();
    void TellDeclined();
}
