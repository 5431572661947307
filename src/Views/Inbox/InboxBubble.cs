/*
 * Adds the inbox button to the right-hand group of the HUD. Part builds the medal with its disc,
 * icon and badge, then attaches InboxBubble for clicks and purchase tooltips, and
 * ToggledNotifications, which is given the badge. The purchase event is heard only while the
 * component is enabled.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Home;
using Game.Kit;
using Game.Notifications.Badges;
using Game.Players.Messages;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Game.Shop;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Inbox;

/// The button that opens the inbox. Shows a badge if there are new messages.
public sealed class InboxBubble : Component
{
    [Inject] readonly PlayerMessagesManager inbox = null!;
    [Inject] readonly InboxScreenUIController screen = null!;
    [Inject] readonly IAPCollectorUIUtils purchases = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public required Button button { get; init; }
    public required SceneObject badge { get; init; }

    protected override void OnCreate() => button.Clicked += () => screen.Show(new VoidPayload()).Forget();

    protected override void OnEnable() => ListenWhileOn(() => purchases.OnPurchaseReadyInInbox += ShowPurchaseTooltip,
        () => purchases.OnPurchaseReadyInInbox -= ShowPurchaseTooltip);

    void ShowPurchaseTooltip(string text)
    {
        // The tooltip points at the button, so it appears only if the inbox holds something to
        // claim.
        if (inbox.HasUnclaimedMessages) tooltips.ShowTooltipUsingPayload(new(button.Object, new() { Description = text }));
    }

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Right;

        public void Build(SceneObject place)
        {
            // An outer object of the disc's size carries the components, and the disc becomes its
            // child.
            var medal = new SceneObject("InboxMedal").Center(88, 88);
            var disc = medal.HudIconPlate("Inbox", Palette.Blue);
            disc.Icon("mail", 58);
            var badge = disc.Badge("!").Object;
            medal.Add(new InboxBubble { button = disc.Clickable().Named("Inbox.Title"), badge = badge });
            // Receives the same badge object as InboxBubble, so both refer to one mark.
            medal.Add(new ToggledNotifications { inboxNotification = badge });
            place.Add(medal);
        }
    }
}
