/*
 * Tells the main tab bar when the badge on the heroes tab may have changed and works out whether
 * to show it. Once the local player is ready, changes of the inventory or the party raise Changed.
 * The event carries no result, so a listener has to call ShouldShowNotification, which computes
 * the answer anew.
 */
using Game.Campaign;
using Game.Dragons;
using Game.Players;
using Game.Screens;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Heroes.Army;

/// Shows a badge on the heroes tab if the player can hatch a dragon.
sealed class HeroesTabBadge(ILocalPlayerProvider players, IDragonsNotificationHelper dragons, IUnlockConditionsManager unlocks)
    : SignalListenerBase, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        (unlocks.IsUnlocked(UnlockItemType.Dragons) && dragons.CanPurchaseAnyDragon(), -1, NotificationType.Exclamation);

    /// <summary>
    /// Both actions must name the same events, or a handler would stay attached after listening
    /// ends.
    /// </summary>
    public override void Initialize() => players.RunWhenLocalPlayerReady(player => listening.To(
        () => { player.onPlayerInventoryChanged += NotifyChanged; player.onPartyMembersChanged += NotifyChanged; },
        () => { player.onPlayerInventoryChanged -= NotifyChanged; player.onPartyMembersChanged -= NotifyChanged; }));

    void NotifyChanged() => Changed?.Invoke();
}
