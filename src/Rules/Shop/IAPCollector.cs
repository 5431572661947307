using Game.Analytics;
using Game.Completion;
using Game.Inbox;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;

namespace Game.Shop;

/// Delivers paid purchases exactly once: the rewards are given and the order is deleted in the same save.
public sealed class IAPCollector(
    ILocalPlayerProvider players, PersistedPendingIAPsCollection orders, IRewardsMutator mutator, ISaveGameService saves, ITimeProvider clock,
    IAnalyticsManager analytics, IProjectContextSignalBus signals, IIAPCollectorUIUtils? screens = null)
{
    public const string DELAYED_PURCHASE_MSG_KEY_PREFIX = "iap.";

    static readonly TimeSpan timeout = TimeSpan.FromSeconds(20);

    /// Gives the rewards of a paid purchase and shows them. postPurchaseAppResumeTime is the time at which the player returned to the game after paying. If
    /// that is more than a few seconds ago, the rewards are sent to his inbox instead, and the result is false.
    public async Task<bool> Collect(PendingIAP purchase, DateTime? postPurchaseAppResumeTime)
    {
        if (postPurchaseAppResumeTime is { } resumed && clock.Now - resumed >= timeout)
        {
            SendInboxMessage(purchase, players.LocalPlayer!);
            return false;
        }
        if (screens != null) await screens.WaitUntilReady();
        var goods = Prepare(purchase);
        using (saves.BeginTransaction(forceCloudSave: true))
        {
            orders.Remove(purchase.iapId!, purchase.bundleId!);
            players.LocalPlayer!.CollectRewards(goods, new("Purchase"));
        }
        BugsnagWrapper.Breadcrumb($"IAP {purchase} collected successfully");
        signals.TryFire(new ShowCompletionScreenSignal(CompletionScreenPayloadCreator.StaticCreatePayloadForRewards(goods, GameConsts.Shop.ThankYou)));
        return true;
    }

    void SendInboxMessage(PendingIAP purchase, IPlayer player)
    {
        var now = clock.Now.toTimestamp();
        var message = new ArenaMessage($"{DELAYED_PURCHASE_MSG_KEY_PREFIX}{purchase.iapId}.{now}")
        {
            rewards = [.. Prepare(purchase)],
            type = ArenaMessage.Types.Rewards,
            time = now,
            displayText = GameConsts.Shop.FORMAT_DELAYED_PURCHASE_INBOX_MSG(purchase.displayName),
        };
        using (saves.BeginTransaction(forceCloudSave: true))
            if (player.AddMessageToCache(message))
                orders.Remove(purchase.iapId!, purchase.bundleId!);
        analytics.ReportIAPDelayedPurchaseComplete(purchase.analyticsId!, purchase.iapId!);
        screens?.PurchaseReadyInInbox(GameConsts.Shop.PurchaseInboxTitle);
    }

    /// Determines the rewards to give. Purchased artifacts are never sold automatically, even if there is no room for them.
    List<PlayerReward> Prepare(PendingIAP purchase)
        => mutator.MutateRewards((purchase.rewards ?? []).Select(reward => reward.CopyWithNewArtifact()), allowArtifactsToExceedLimit: true);
}
