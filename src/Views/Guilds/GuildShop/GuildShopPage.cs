/*
 * Makes the guild shop a tab of the guild screen, passing the shop's refresh event and reward
 * notification on to the tab's badge.
 */
using Engine;
using Game.QuickGo;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds.GuildShop;

sealed class GuildShopPage(IGuildShopManager shop) : IGuildTabPage
{
    public event Action? Changed
    {
        add => shop.OnDataRefreshed += value;
        remove => shop.OnDataRefreshed -= value;
    }

    public GuildScreenTab Tab => GuildScreenTab.Shop;

    public Component Build(SceneObject container) => GuildShopScreenView.Build(container);

    public void Open(ActiveGuildScreenState state)
    {
        if (state.shopItemToFocus is not { } wanted) return;
        // Must be set before the refresh, because GuildShopScreenView reads and clears it when the
        // shop's data is refreshed.
        shop.ShopItemToFocusOn = wanted;
        shop.Refresh();
    }

    public (bool isShown, NotificationType type) ShouldShowNotification() => (shop.ShouldShowRewardNotification, NotificationType.Reward);
}
