using Game.Screens;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Shop;

/// Something stands in the shop for nothing.
sealed class ShopTabBadge(ShopNotificationHelper notifications, IProjectContextSignalBus signals) : IMainTabBadge, IInitializable, IDisposable
{
    readonly Listening listening = new();

    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Shop;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() => (notifications.DoesShopHaveNotifications(), -1, NotificationType.Reward);

    public void Initialize() => listening.To<ShopPurchasedSuccessfullySignal>(signals, _ => Changed?.Invoke());
    public void Dispose() => listening.Dispose();
}
