using Game.Arena;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Shop;

namespace Game.QuickGo;

// Each of these requests is handled by an IRoute of its feature.

/// Opens the list of dungeons, one of its categories, or the levels of a dungeon.
public readonly record struct ShowDungeonsSignal(RovuvodeCategory? category = null, RovuvodeType? type = null);

/// Opens the main arena, in which players fight each other's defense parties, optionally with a specific tab.
public readonly record struct ShowMainArenaSignal(IRuzOriUIController.TabType? tab = null);

public readonly record struct ShowTowersArenaSignal(IRuzOriUIController.TabType? tab = null);

public readonly record struct ShowIslandSignal;
public readonly record struct PillarsOfPowerOpenSignal;

/// Opens a tab of the guild screen, optionally with a specific boss or product.
public readonly record struct ShowGuildTabSignal(GuildScreenTab tab, GuildBossCategory? bossCategory = null, ShopItemSingleViewModel? shopItem = null);

public readonly record struct ShowGuildChatSignal;

/// Opens the live event with this id. Ignored if there is none.
public readonly record struct ShowLiveEventSignal(string? id);

/// The tabs of the guild screen in their order.
public enum GuildScreenTab { Activities = 0, Bosses = 1, Shop = 2, Info = 3 }
