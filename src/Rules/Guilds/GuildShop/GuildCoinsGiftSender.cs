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
    IInternetConnectionManager connection, IProjectContextSignalBus signals) : SignalListenerService
{
    List<string> Untold => players.LocalPlayer!.data.unreportedGuildPacks ??= [];

    public override void Initialize() => players.RunAfterReady(() =>
    {
        var player = players.LocalPlayer!;
        listening.To(() => player.OnPlayerDailyPackAdded += Note, () => player.OnPlayerDailyPackAdded -= Note);
        listening.To<GuildShopDiamondPurchaseMessageSignal>(signals, Forget);
        listening.To(() => connection.OnInternetConnectionChanged += TellAgain, () => connection.OnInternetConnectionChanged -= TellAgain);
        TellAgain();
    });

    void TellAgain()
    {
        if (!connection.IsConnectedToInternet) return;
        foreach (var purchase in Untold.ToList()) Tell(purchase);
    }

    /// Remembers the purchase of a pack until it is reported to the server. Called in the transaction that gives the pack.
    void Note(string packId)
    {
        if (packId != GameConsts.GuildShop.DAILY_PACK_ID) return;
        Untold.Add($"{Guid.NewGuid()}");
        saves.Save();
        Tell(Untold[^1]);
    }

    void Tell(string purchase) => server.MemberPurchasedDiamondGuildPack(purchase, GameConsts.GuildShop.DAILY_PACK_ID).Forget();

    void Forget(GuildShopDiamondPurchaseMessageSignal answer)
    {
        if (Untold.Remove(answer.PurchaseId)) saves.Save();
    }
}
