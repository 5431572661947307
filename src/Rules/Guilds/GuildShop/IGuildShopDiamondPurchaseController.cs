using Game.Offers;

namespace Game.Guilds.GuildShop;

/// Sells the pack that gives something to all other members. It is only paid when the server has told them.
public interface IGuildShopDiamondPurchaseController
{
    bool CanHandle(Offer? offer);

    /// Both are false if the purchase was refused. After a timeout it is finished later, even after a restart. If the shop is closed then, a letter brings it.
    Task<(bool didPurchase, bool didTimeout)> PurchaseAsync(Offer? offer, CancellationToken screenClosed);
}

/// The messages for a player who waits for his purchase.
public interface IGuildShopPurchaseDialogs
{
    void TellDelayed();
    void TellDeclined();
}
