using Game.Offers;
using Game.Offers.Panels;
using Game.Screens;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Shop;

/// Something stands in the shop for nothing.
sealed class ShopTabBadge(ShopNotificationHelper notifications, IProjectContextSignalBus signals, IOffersManager? offers = null) : ListeningService, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Shop;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() => (notifications.DoesShopHaveNotifications(), -1, NotificationType.Reward);

    public override void Initialize()
    {
        listening.To<ShopPurchasedSuccessfullySignal>(signals, _ => Changed?.Invoke());
        listening.To<OfferFreeGiftDataChangedSignal>(signals, _ => Changed?.Invoke());
        if (offers is not null) listening.To(() => offers.OnShopOffersRefreshed += Tell, () => offers.OnShopOffersRefreshed -= Tell);
    }

    void Tell(IReadOnlyList<IBaseOfferPanelViewModel> panels) => Changed?.Invoke();
}
