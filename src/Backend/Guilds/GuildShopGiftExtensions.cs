using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

namespace Backend.Guilds;

/// Gifts that the other guild members receive when somebody buys from the guild's shop.
static class GuildShopGiftExtensions
{
    const int SystemMessage = 4, MemberReward = 12, GuildPack = 0, GuildCoins = 1;

    extension(BackendStore store)
    {
        /// Sends a gift to a guild member after another member has bought something in the guild's shop: a whole pack of guild coins, or a few coins. Each
        /// purchase gives it only once.
        public void SendGuildGift(string userId, string purchaseId, bool isPack, long now) =>
            store.SendGuildShopMessage(userId, $"guild-gift-{purchaseId}", MemberReward, new() { ["rewardType"] = isPack ? GuildPack : GuildCoins }, now);

        public void SendGuildShopMessage(string userId, string key, int kind, JsonObject data, long now) =>
            store.SendInboxMessage(userId, key, new() { ["type"] = SystemMessage, ["sysType"] = kind, ["guildShopMessageData"] = data }, now);
    }
}
