using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Shop;

/// Sells the shop's items and offers that are paid for with diamonds. Only one order is processed at a time.
public sealed class DiamondPaymentProcessor(
    ILocalPlayerProvider players, ISaveGameService saves, ITimeProvider clock, PersistedPendingIAPsCollection orders, IAPCollector collector,
    IProjectContextSignalBus signals) : IInitializable
{
    bool isDelivering;

    /// Raised when the player has received an item or offer that he has paid for with diamonds.
    public event Action? OnIapActivated;

    /// Delivers paid orders that are left from a previous session, for example after a crash.
    public void Initialize() => players.RunAfterReady(() => DeliverPending().Forget());

    /// Pays and starts the delivery. Returns null if it was paid, otherwise the reason for the failure.
    internal PurchaseFailureReason? TryOrder(IAPBase item, IPlayer player)
    {
        if (isDelivering) return PurchaseFailureReason.ExistingPurchasePending;
        if (item.Product is not { } product) return PurchaseFailureReason.PurchasingUnavailable;
        if (player.diamonds < product.LocalizedPrice) return PurchaseFailureReason.PaymentDeclined;

        var order = new PendingIAP(item, clock.Now.toRoundedTimestamp());
        using (saves.BeginTransaction())
        {
            player.SpendDiamonds(product.LocalizedPrice, item.AnalyticsIdWithFallback);
            player.data.purchasesCounter.Increment(PurchaseCurrency.Fiat);
            orders.Add(order);
            SafeInvoker.Run(() => item.ActivateIAP(player, 1));          // an exception in a listener must not stop the order
        }
        Deliver(order, item, resumed: null).Forget();
        return null;
    }

    async Task DeliverPending()
    {
        foreach (var order in players.LocalPlayer?.data.pendingIAPs?.ToArray() ?? [])
            // orders of the guild shop aren't delivered here, but by the shop itself after the server's response
            if (order is { state: PendingIAP.State.Pending, bundleId: not GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID })
                await Deliver(order, item: null, order.creationTimestamp.localTimeFromTimestamp());
    }

    async Task Deliver(PendingIAP order, IAPBase? item, DateTime? resumed)
    {
        isDelivering = true;
        try
        {
            await collector.Collect(order, resumed);
        }
        finally
        {
            isDelivering = false;
        }
        signals.TryFire(new ShopPurchasedSuccessfullySignal(item, quantity: 1));
        OnIapActivated?.Invoke();
    }
}
