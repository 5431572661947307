using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Shop;

/// The trader behind everything that is priced by a product. He takes diamonds, and one order at a time.
public sealed class DiamondOrderProcessor(
    ILocalPlayerProvider players, ISaveGameService saves, ITimeProvider clock, PersistedPendingIAPsCollection orders, IAPCollector collector,
    IProjectContextSignalBus signals) : IInitializable
{
    bool isDelivering;

    /// An order has reached the player.
    public event Action? OnIapActivated;

    /// First delivers what a game that was killed had left behind, before its record grows old.
    public void Initialize() => players.RunAfterReady(() => DeliverForgotten().Forget());

    /// Null when it is paid. The goods follow at once, but for a player who is still on the way into the game.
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
            SafeInvoker.Run(() => item.ActivateIAP(player, 1));          // a listener that fails must not stop the order
        }
        Deliver(order, item, resumed: null).Forget();
        return null;
    }

    async Task DeliverForgotten()
    {
        foreach (var order in players.LocalPlayer?.data.pendingIAPs?.ToArray() ?? [])
            // the guild waits for an answer to that one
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
