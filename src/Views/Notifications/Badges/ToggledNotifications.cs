/*
 * Compares the inbox with the badge on every update instead of subscribing to changes.
 */
using Engine;
using Game.Players;
using Game.Players.Messages;
using Infrastructure.Wiring;

namespace Game.Notifications.Badges;

/// Shows a badge while there are unclaimed messages in the inbox.
public sealed class ToggledNotifications : Component, IUpdate
{
    [Inject] readonly PlayerMessagesManager inbox = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    public required SceneObject inboxNotification { get; init; }

    /// <summary>
    /// The player is checked first, so the inbox isn't asked while there is no local player.
    /// </summary>
    public bool IsInboxNotificationOn => players.LocalPlayer is not null && inbox.HasUnclaimedMessages;

    public void Update() => inboxNotification.SetActive(IsInboxNotificationOn);
}
