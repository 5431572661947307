using Backend.Guilds;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class GuildShopFunctions(GuildRepository guilds, BackendStore store)
{
    const int MessagesSent = 13, SoldOut = 429;
    const long Day = 24 * 60 * 60 * 1000;
    const string CoinsPack = "client.guild.shop.daily.20", Purchases = "guild-purchase", Sales = "guild-sales";

    /// The number of times that a player can buy each offer of the guild shop in a day. One more than the shop shows, because the player's day may begin
    /// within the server's. The pack of coins has a higher limit.
    static readonly Dictionary<string, int> dailyLimits = new() { ["client.guild.shop.diamonds.20"] = 2, [CoinsPack] = 5 };

    /// Called after a purchase in the guild's shop that includes a gift for all other members. They get it only once, even if the call is repeated. The buyer
    /// gets a confirmation after every call, since an earlier one may have been lost. Returns false if he isn't in a guild.
    [Function("guilds-shop-memberPurchasedDiamondGuildPack")]
    public object Purchased(Call call)
    {
        var (purchase, offer) = (call.Key("purchaseId"), call.Text("offerId"));
        if (!dailyLimits.TryGetValue(offer, out var most)) throw FunctionException.InvalidParameter("offerId");
        var (mark, guild) = ($"{call.UserId}/{purchase}", guilds.GuildOf(call.UserId));
        var isKnown = store.HasSeen(Purchases, mark);
        if (!isKnown && guild != null)
        {
            var sales = store.Read<Dictionary<string, List<long>>>($"{Sales}/{call.UserId}") ?? [];
            if (!sales.TryGetValue(offer, out var sold)) sales[offer] = sold = [];
            // refused for today only: the game reports the purchase again tomorrow
            if (!ActionRateLimiter.TryAcquire(sold, call.Now, Day, most)) throw new FunctionException(SoldOut, "The shop sells no more of it today");
            store.Write($"{Sales}/{call.UserId}", sales);
            store.MarkSeen(Purchases, mark);
            foreach (var member in guild.members.Keys.Where(member => member != call.UserId && !SimulatedPlayerRepository.IsSimulated(member)))
                store.SendGuildGift(member, purchase, isPack: offer == CoinsPack, call.Now);
        }
        var isSuccess = isKnown || guild != null;
        store.SendGuildShopMessage(call.UserId, $"guild-purchase-{Guid.NewGuid():N}", MessagesSent,
            new() { ["isSuccess"] = isSuccess, ["purchaseId"] = purchase }, call.Now);
        return isSuccess;
    }
}
