using Engine;
using Game.Notifications.Badges;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Draws the player's attention to his profile by a badge on the button that opens it. It appears once after the kingdom is loaded, if the player has at
/// least HeroesNeeded heroes.
public sealed class ProfileNotificationVisuals : Component
{
    const int HeroesNeeded = 10;

    [Inject] readonly ILocalPlayerProvider players = null!;

    public required StandardNotificationVisuals notification { get; init; }

    public bool didShowNotification { get; private set; }

    protected override void OnEnable()
    {
        var isShown = !didShowNotification && players.LocalPlayer?.AllCharacters.Count >= HeroesNeeded;
        notification.SetHighPriorityNotification(isShown);
        if (isShown) didShowNotification = true;
    }
}
