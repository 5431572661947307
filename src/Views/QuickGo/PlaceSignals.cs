using Game.Arena;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Shop;

namespace Game.QuickGo;

// The feature of each of these places binds an IRoute for its request.

/// The dungeons, those of a category, or the levels of one.
public readonly record struct ShowRovuvodeSignal(RovuvodeCategory? category = null, RovuvodeType? type = null);

/// One of the arenas, on one of its tabs or on the first.
public readonly record struct ShowRuzOriSignal(IRuzOriUIController.TabType? tab = null);

public readonly record struct ShowTowersArenaSignal(IRuzOriUIController.TabType? tab = null);

public readonly record struct ShowVazovidiSignal;
public readonly record struct PillarsOfPowerOpenSignal;

/// One of the guild's tabs, perhaps with one of its bosses or goods.
public readonly record struct ShowGuildTabSignal(GuildTab tab, GuildBossCategory? bossCategory = null, ShopItemSingleViewModel? shopItem = null);

public readonly record struct ShowGuildChatSignal;

/// One of the live events, by its id.
public readonly record struct ShowLiveEventSignal(string? id);

/// In this order on the guild's page.
public enum GuildTab { Activities = 0, Bosses = 1, Shop = 2, Info = 3 }
