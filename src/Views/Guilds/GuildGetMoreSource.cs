/*
 * Answers lookups for ways to get more of a reward with list rows that lead to the guild screen.
 * Find picks the row by source type and, for a product, searches the list that Goods keeps
 * current. Row turns the choice into an entry whose click opens the matching tab of the guild
 * screen.
 */
using Game.Campaign;
using Game.GetMore;
using Game.Guilds.GuildShop;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Shop;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Guilds;

/// Lists the guild's tasks and packs as sources of guild coins, and the guild shop for its products.
sealed class GuildGetMoreSource(IGuildShopManager shop, IUnlockConditionsManager unlocks, IGuildScreenUIController guild) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.GuildActivities, GetMoreSourceType.GuildShopInbox, GetMoreSourceType.GuildShopItem];

    /// <summary>
    /// Gives no rows while guilds are locked. For a product it gives one element, which is null if
    /// nothing in the shop matches the wanted reward, so callers must expect null entries.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
        => !unlocks.IsUnlocked(UnlockItemType.Guilds) ? [] : type switch
        {
            GetMoreSourceType.GuildActivities => [Row(type, "Guild.GuildActivities", "guild", GuildScreenTab.Activities)],
            GetMoreSourceType.GuildShopInbox => [Row(type, "Guilds.Shop.CoinsStorage", "coin-guild", GuildScreenTab.Shop)],
            _ => [Goods().FirstOrDefault(item => item.IsValidSourceForReward(viewModel.IsMatchingReward)) is { } item
            ? Row(type, "GetMore.Options.GuildShopItem", "coin-guild", GuildScreenTab.Shop, item) : null],
        };

    /// The products of the guild shop. Updated if a new day has begun.
    IReadOnlyList<ShopItemSingleViewModel> Goods()
    {
        if (shop.SecondsToNextRefresh == 0) shop.Refresh();
        return shop.ViewModelItems;
    }

    /// <summary>
    /// An item is passed only for a matching product; without one, the tab opens with nothing to
    /// focus on.
    /// </summary>
    GetMoreGenericListItemViewModel Row(GetMoreSourceType type, string title, string icon, GuildScreenTab tab, ShopItemSingleViewModel? item = null) => new(
        type, title.Translate(), new IconPicture(icon),
        () => guild.ShowGuildSpecificTab((int)tab, UIControllerShowMode.Show, handleMainTabBar: true, shopItemToFocus: item).Forget());
}
