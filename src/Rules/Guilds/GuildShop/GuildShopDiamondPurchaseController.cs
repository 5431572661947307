/*
 * Sells the guild pack for diamonds in two steps: PurchaseAsync stores a pending order and reports
 * it to the server, and the server's message later ends it. End removes the order, delivers the
 * pack if it was bought, and wakes the caller through the Buyer in buyers. Orders left over from
 * an earlier session are reported again once the player is ready, and take the same way through
 * the message handler and End.
 */
using Game.Cloud;
using Game.Inbox;
using Game.Offers;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds.GuildShop;

/// Handles purchases of the guild pack. The order is saved before the server is called. Only the server's message completes it, even if the player no longer
/// waits.
public sealed class GuildShopDiamondPurchaseController(
    IFirebaseManager server, ILocalPlayerProvider players, ISaveGameService saves,
    ITimeProvider clock, IGuildShopManager shop, PersistedPendingIAPsCollection orders,
    IProjectContextSignalBus signals, IGuildShopPurchaseDialogs? dialogs = null) : SignalListenerBase, IGuildShopDiamondPurchaseController
{
    public const string LETTER_KEY_PREFIX = "guildshop.diamond_pack.";
    const int MESSAGE_TIMEOUT_SECONDS = 20;

    /// <summary>
    /// Buyers of this session by order id. An entry outlives the timeout and goes when the order
    /// ends; resumed orders have none.
    /// </summary>
    readonly Dictionary<string, Buyer> buyers = [];

    public override void Initialize()
    {
        listening.To<GuildShopDiamondPurchaseMessageSignal>(signals, OnGuildShopDiamondPurchaseMessage);
        players.RunAfterReady(ResumePendingPurchases);
    }

    public bool CanHandle(Offer? offer) => offer?.UniqueIdWithFallback == GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID;

    /// <summary>
    /// Gives (true, false) if bought, (false, false) if declined or without an offer, and (false,
    /// true) if the outcome is still open.
    /// </summary>
    public async Task<(bool didPurchase, bool didTimeout)> PurchaseAsync(Offer? offer, CancellationToken screenClosed)
    {
        if (offer == null) return default;
        // An order for this pack is still undecided, so a second one isn't made and the caller is
        // told to treat it as delayed.
        if (orders.HasPendingWithBundleId(offer.UniqueIdWithFallback)) return (false, true);
        var order = new PendingIAP(offer, clock.Now.toRoundedTimestamp())
        {
            iapId = $"{Guid.NewGuid()}",
            bundleId = offer.UniqueIdWithFallback,
            usdPriceForAnalytics = offer.inappCurrencyPrice,
        };
        orders.Add(order);
        // Must be registered before the first await, because the server's message can arrive while
        // the report is still running.
        var buyer = buyers[order.iapId] = new(screenClosed);
        // The order must be saved before it is reported, or a crash could lose a purchase that the
        // server knows. If either step fails and no answer has come, the order ends here, which
        // also completes the answer awaited below.
        if (!(await saves.TrySaveDurably() && await ReportPurchase(order)) && !buyer.Answer.Task.IsCompleted) End(order, isBought: false);

        // The timeout ends just the waiting. The order stays pending, and a later message can
        // still complete it.
        await Task.WhenAny(buyer.Answer.Task, FrameSchedulerProvider.Current.Delay(MESSAGE_TIMEOUT_SECONDS));
        if (buyer.Answer.Task.IsCompleted) return (await buyer.Answer.Task, false);
        if (!screenClosed.IsCancellationRequested) dialogs?.ReportDelayed();
        shop.Refresh();
        return (false, true);
    }

    /// <summary>
    /// A failed report is ignored here, unlike in PurchaseAsync, so the order remains for another
    /// try at the next start.
    /// </summary>
    void ResumePendingPurchases()
    {
        foreach (var order in Open.ToList()) ReportPurchase(order).Forget();
    }

    IEnumerable<PendingIAP> Open => players.LocalPlayer?.data.pendingIAPs?.Where(order => order.bundleId == GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID) ?? [];

    /// <summary>
    /// Sends the order's own id on each try, so that the answer can be matched to it. An exception
    /// counts as a failure.
    /// </summary>
    async Task<bool> ReportPurchase(PendingIAP order)
    {
        try { return await server.MemberPurchasedDiamondGuildPack(order.iapId!, order.bundleId!); }
        catch (Exception e)
        {
            BugsnagWrapper.Breadcrumb($"Failed to purchase an offer from guild shop - {order.bundleId}: {e.Message}");
            return false;
        }
    }

    /// Completes an order in the guild shop when the server's message has arrived. If the player has too few diamonds by now, the order is kept until the
    /// next start.
    void OnGuildShopDiamondPurchaseMessage(GuildShopDiamondPurchaseMessageSignal message)
    {
        // Skips unknown ids and repeated messages: the first one that ends an order removes it, so
        // a second can't deliver the pack again.
        if (Open.FirstOrDefault(order => order.iapId == message.PurchaseId) is not { } order) return;
        if (!message.IsSuccess) End(order, isBought: false);
        else if (players.LocalPlayer!.diamonds >= Price(order)) End(order, isBought: true);
    }

    /// <summary>
    /// The field holds the price in diamonds for these orders. Math.Round takes halves to the even
    /// number, so 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    static int Price(PendingIAP order) => (int)Math.Round(order.usdPriceForAnalytics);

    /// <summary>
    /// The order's removal and the delivery share one transaction, so that they are saved together.
    /// Dialogs, the caller's answer and the shop's refresh follow after it has closed.
    /// </summary>
    void End(PendingIAP order, bool isBought)
    {
        buyers.Remove(order.iapId!, out var buyer);
        using (saves.BeginTransaction(forceCloudSave: isBought))
        {
            orders.Remove(order.iapId!, order.bundleId!);
            // A player counts as waiting even after the timeout, as long as the shop's screen is
            // open. Otherwise the rewards go to the inbox.
            if (isBought) Deliver(order, players.LocalPlayer!, isWaiting: buyer is { ScreenClosed.IsCancellationRequested: false });
        }
        if (!isBought && buyer != null) dialogs?.ReportDeclined();
        buyer?.Answer.TrySetResult(isBought);
        if (isBought) shop.Refresh();
    }

    void Deliver(PendingIAP order, IPlayer player, bool isWaiting)
    {
        if (Price(order) is > 0 and var price) player.SpendDiamonds(price, order.analyticsId ?? "");
        player.data.dailyData.GuildShopData.diamondsOfferPurchasesCount++;
        // Copies the rewards, so that the order's own objects aren't handed to the player.
        List<PlayerReward> rewards = [.. (order.rewards ?? []).Select(reward => reward.CopyWithNewArtifact())];
        if (rewards.Count == 0) return;
        if (isWaiting)
        {
            player.CollectRewards(rewards, new("GuildDiamondsPack"));
            return;
        }
        var now = clock.Now.toTimestamp();
        player.AddMessageToCache(new($"{LETTER_KEY_PREFIX}{order.iapId}.{now}")
        {
            rewards = [.. rewards],
            type = ArenaMessage.Types.Rewards,
            time = now,
            displayText = GameConsts.Shop.FORMAT_DELAYED_PURCHASE_INBOX_MSG(order.displayName),
        });
    }

    /// The purchase of a pack in the guild shop for whose result the player is waiting while the shop is open.
    sealed record Buyer(CancellationToken ScreenClosed)
    {
        public TaskCompletionSource<bool> Answer { get; } = new();
    }
}
