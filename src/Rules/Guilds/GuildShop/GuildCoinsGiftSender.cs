using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds.GuildShop;

/// When a player buys the pack of guild coins, all other guild members get a small pack. This service reports the purchase to the server until that has
/// succeeded.
sealed class GuildCoinsGiftSender(
    IFirebaseManager server, ILocalPlayerProvider players, ISaveGameService saves,
    IInternetConnectionManager connection, IProjectContextSignalBus signals) : SignalListenerBase
{
    List<string> UnreportedPurchases => players.LocalPlayer!.data.unreportedGuildPacks ??= [];

    public override void Initialize() => players.RunAfterReady(() =>
    {
        var player = players.LocalPlayer!;
        listening.To(() => player.OnPlayerDailyPackAdded += OnPackPurchased, () => player.OnPlayerDailyPackAdded -= OnPackPurchased);
        listening.To<GuildShopDiamondPurchaseMessageSignal>(signals, OnPurchaseConfirmed);
        listening.To(() => connection.OnInternetConnectionChanged += ReportAgain, () => connection.OnInternetConnectionChanged -= ReportAgain);
        ReportAgain();
    });

    void ReportAgain()
    {
        if (!connection.IsConnectedToInternet) return;
        foreach (var purchase in UnreportedPurchases.ToList()) ReportPurchase(purchase);
    }

    /// Remembers the purchase of a pack of guild coins until it is reported to the server, so that the other guild members get their gifts. Called in the
    /// transaction that gives the pack.
    void OnPackPurchased(string packId)
    {
        if (packId != GameConsts.GuildShop.DAILY_PACK_ID) return;
        UnreportedPurchases.Add($"{Guid.NewGuid()}");
        saves.Save();
        ReportPurchase(UnreportedPurchases[^1]);
    }

    void ReportPurchase(string purchase) => server.MemberPurchasedDiamondGuildPack(purchase, GameConsts.GuildShop.DAILY_PACK_ID).Forget();

    void OnPurchaseConfirmed(GuildShopDiamondPurchaseMessageSignal answer)
    {
        if (UnreportedPurchases.Remove(answer.PurchaseId)) saves.Save();
    }
}
