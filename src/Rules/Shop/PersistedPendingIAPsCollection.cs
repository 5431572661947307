using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Shop;

/// The paid orders that aren't delivered yet. They are kept for a month, cancelled ones for a week.
public sealed class PersistedPendingIAPsCollection(ILocalPlayerProvider players, ISaveGameService saves, ITimeProvider clock)
{
    static readonly TimeSpan maxAge = TimeSpan.FromDays(30), maxAgeCancelled = TimeSpan.FromDays(7);

    List<PendingIAP>? All => players.LocalPlayer?.data.pendingIAPs;

    public void Add(PendingIAP purchase)
    {
        if (players.LocalPlayer is not { } player)
        {
            VududuzLogger.LogReportedError("Unexpected, localPlayer is null!");
            return;
        }
        DropOld();
        (player.data.pendingIAPs ??= []).Add(purchase);
        saves.Save();
    }

    /// Removes the newest undelivered purchase with these ids and returns it. Null if there is none.
    public PendingIAP? Remove(string purchaseId, string bundleId)
    {
        if (All?.FindLastIndex(purchase => purchase.iapId == purchaseId && purchase.bundleId == bundleId) is not (>= 0 and var index)) return null;
        var removed = All[index];
        All.RemoveAt(index);
        saves.Save();
        return removed;
    }

    public bool HasPendingWithBundleId(string bundleId)
    {
        DropOld();
        return All?.Exists(purchase => purchase.bundleId == bundleId && purchase.state != PendingIAP.State.Cancelled) == true;
    }

    void DropOld() => All?.RemoveAll(purchase =>
        clock.Now - purchase.creationTimestamp.localTimeFromTimestamp() > (purchase.state == PendingIAP.State.Cancelled ? maxAgeCancelled : maxAge));
}
