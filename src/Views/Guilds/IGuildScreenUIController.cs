using Game.GuildBosses;
using Game.Screens.Controllers;
using Game.Shop;

namespace Game.Guilds;

/// Opens the guild screen from anywhere and closes all other screens. If guilds are locked or the player has none, shows that instead of the requested
/// content. handleMainTabBar also selects the guild's tab in the main tab bar.
public interface IGuildScreenUIController
{
    event Action? OnUpdateMainTabBarNotification;

    /// Shows the player's guild, or the list of guilds if he has none. handleMainTabBar also selects the guild's tab in the main tab bar.
    Task ShowGuildScreen(UIControllerShowMode showMode, bool handleMainTabBar);
    Task ShowMembersTab(UIControllerShowMode showMode, bool handleMainTabBar);
    Task ShowJoinTab(UIControllerShowMode showMode, bool handleMainTabBar);

    /// Shows a tab of the player's guild. tabIndex is a value of GuildScreenTab.
    Task ShowGuildSpecificTab(int tabIndex, UIControllerShowMode showMode, bool handleMainTabBar,
        GuildBossCategory? guildBossCategory = null, ShopItemSingleViewModel? shopItemToFocus = null);
}
