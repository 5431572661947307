/*
 * GuildShopManager refreshes on the first signal; the second carries one purchase's outcome.
 */
namespace Game.Guilds.GuildShop;

public readonly record struct GuildShopMessagesChangedSignal;

public readonly record struct GuildShopDiamondPurchaseMessageSignal(string PurchaseId, bool IsSuccess);
