using Game.GuildBosses;
using Game.Screens.Controllers;
using Game.Shop;

namespace Game.Guilds;

/// The way to the guild's page from anywhere. It closes all other screens, whatever the mode, and shows instead of what was asked for
/// how guilds are unlocked, or the list of guilds to who has none. With the main tab bar, the guild's tower rises.
public interface IGuildScreenUIController
{
    event Action? OnUpdateMainTabBarNotification;

    /// What fits the player: the own guild or the list.
    Task ShowGuildScreen(UIControllerShowMode showMode, bool handleMainTabBar);
    Task ShowMembersTab(UIControllerShowMode showMode, bool handleMainTabBar);
    Task ShowJoinTab(UIControllerShowMode showMode, bool handleMainTabBar);

    /// The tabs count as in GuildTab.
    Task ShowGuildSpecificTab(int tabIndex, UIControllerShowMode showMode, bool handleMainTabBar,
        GuildBossCategory? guildBossCategory = null, ShopItemSingleViewModel? shopItemToFocus = null);
}
