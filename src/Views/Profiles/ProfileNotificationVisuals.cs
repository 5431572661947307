using Engine;
using Game.Players;
using Game.Widgets.Badges;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Once, it draws the look of a player with a few heroes to the way to the profile.
public sealed class ProfileNotificationVisuals : Component
{
    const int HeroesNeeded = 10;

    [Inject] readonly ILocalPlayerProvider players = null!;

    public required PanelNotificationController notification { get; init; }
    public bool didShowNotification { get; private set; }

    protected override void OnEnable()
    {
        var isShown = !didShowNotification && players.LocalPlayer?.AllCharacters.Count >= HeroesNeeded;
        didShowNotification |= isShown;
        notification.SetExclamationNotification(isShown);
    }
}
