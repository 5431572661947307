using Engine;
using Game.Notifications.Badges;
using Game.Players;
using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Once, it draws the look of a player with a few heroes to the way to the profile.
public sealed class ProfileNotificationVisuals : Component
{
    const int HeroesNeeded = 10;
    const string SHOWN_KEY = "didShowProfileNotification";

    [Inject] readonly ILocalPlayerProvider players = null!;

    public required StandardNotificationVisuals notification { get; init; }

    /// Kept on this device: home is built anew after each battle.
    public bool didShowNotification
    {
        get => DeviceSettings.Store.GetInt(SHOWN_KEY) == 1;
        private set
        {
            DeviceSettings.Store.SetInt(SHOWN_KEY, value ? 1 : 0);
            DeviceSettings.Store.Save();
        }
    }

    protected override void OnEnable()
    {
        var isShown = !didShowNotification && players.LocalPlayer?.AllCharacters.Count >= HeroesNeeded;
        notification.SetHighPriorityNotification(isShown);
        if (isShown) didShowNotification = true;
    }
}
