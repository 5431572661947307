using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.Screens;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Shop;

/// The badge of the shop tab, for free products.
sealed class ShopTabBadge(
    ShopNotificationHelper notifications, ILocalPlayerProvider players, IEventScheduler scheduler, IProjectContextSignalBus signals, IOffersManager offers)
    : SignalListenerBase, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Shop;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification()
        => (notifications.DoesShopHaveNotifications(), -1, NotificationType.Reward);

    public override void Initialize()
    {
        listening.To<ShopPurchasedSuccessfullySignal>(signals, _ => NotifyChanged());
        listening.To<OfferFreeGiftDataChangedSignal>(signals, _ => NotifyChanged());
        listening.To(() => offers.OnShopOffersRefreshed += OnOffersRefreshed, () => offers.OnShopOffersRefreshed -= OnOffersRefreshed);
        listening.To(() => players.RunWhenLocalPlayerReady(_ => AwaitNextGift()), scheduler.Reset);
    }

    void OnOffersRefreshed(IReadOnlyList<IBaseOfferPanelViewModel> panels) => NotifyChanged();

    void NotifyChanged()
    {
        AwaitNextGift();
        Changed?.Invoke();
    }

    /// Schedules an update of the badge for the time at which the player can collect the next free product or daily reward in the shop. One second late,
    /// since it isn't available yet exactly at its timestamp.
    void AwaitNextGift()
    {
        scheduler.Reset();
        if (notifications.NextGiftTimestamp is > 0 and var next) scheduler.Schedule(new(next.localTimeFromTimestamp().AddSeconds(1), NotifyChanged));
    }
}
