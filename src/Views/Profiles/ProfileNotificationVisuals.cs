using Engine;
using Game.Notifications.Badges;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Once for each time that home is built, it draws the look of a player with a few heroes to the way to the profile.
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
