using System.Text.Json.Nodes;
using Backend.Guilds;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class GuildShopFunctions(GuildBook guilds, BackendStore store)
{
    const int MessagesSent = 13;
    const string DiamondPack = "client.guild.shop.diamonds.20", CoinsPack = "client.guild.shop.daily.20", Purchases = "guild-purchase";

    /// The mates get theirs once; the buyer is told at every call, since the last answer may be lost.
    [Function("guilds-shop-memberPurchasedDiamondGuildPack")]
    public JsonNode? Purchased(Call call)
    {
        var (purchase, offer) = (call.Key("purchaseId"), call.Text("offerId"));
        if (offer is not (DiamondPack or CoinsPack)) throw Refusal.InvalidParameter("offerId");
        var (mark, guild) = ($"{call.UserId}/{purchase}", guilds.GuildOf(call.UserId));
        var isKnown = store.HasSeen(Purchases, mark);
        if (!isKnown && guild != null)
        {
            store.MarkSeen(Purchases, mark);
            foreach (var mate in guild.members.Keys.Where(mate => mate != call.UserId && !People.IsSimulated(mate)))
                store.SendGuildGift(mate, purchase, isPack: offer == CoinsPack, call.Now);
        }
        var isSuccess = isKnown || guild != null;
        store.SendGuildShopLetter(call.UserId, $"guild-purchase-{Guid.NewGuid():N}", MessagesSent, new() { ["isSuccess"] = isSuccess, ["purchaseId"] = purchase }, call.Now);
        return isSuccess;
    }
}
