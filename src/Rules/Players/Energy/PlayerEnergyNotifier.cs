using Game.Notifications;
using Infrastructure.Localization;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Players.Energy;

/// Tells players who are away that they can fight again.
public sealed class PlayerEnergyNotifier(IDeviceNotificationsHelper notifications) : IPlayerEnergyNotifier
{
    const string SETTINGS_KEY = IDeviceNotificationsHelper.NOTIF_ENERGY;

    public void UpdateNotifications(EnergyType energyType, int missingEnergy, int energyCap, int currentSecondsToNextGain, int normalSecondsToGain)
    {
        if (Words(energyType) is not var (title, text)) return;
        var secondsToFull = currentSecondsToNextGain + normalSecondsToGain * (missingEnergy - 1);
        var (isWorthIt, seconds) = energyType switch
        {
            EnergyType.Guild or EnergyType.GuildWeeklyRaid => (missingEnergy > 0, currentSecondsToNextGain),
            EnergyType.PhantomCrystal => (missingEnergy > 1, secondsToFull),
            _ => (5 * (energyCap - missingEnergy) <= 2 * energyCap, secondsToFull),
        };
        if (isWorthIt) notifications.RegisterNotification(text, seconds, SETTINGS_KEY, energyType.ToString(), title);
        else notifications.ClearNotification(SETTINGS_KEY, energyType.ToString());
    }

    static (string title, string text)? Words(EnergyType energyType) => energyType switch
    {
        EnergyType.PVE => ("Notifications.Energy.Title".Translate(), "Notifications.Energy.Message".Translate()),
        EnergyType.RuzOriArena => ("Energy.ArenaTickets".Translate(), "Notifications.Arena.Message".Translate()),
        EnergyType.TowersArena => ("Energy.TowersArenaTickets".Translate(), "Notifications.TowersArena.Message".Translate()),
        EnergyType.PhantomCrystal => ("Energy.PhantomCrystals".Translate(), "Notifications.Phantom.Message".Translate()),
        EnergyType.Guild => ("Notifications.Guilds.Key.Title".Translate(), "Notifications.Guilds.Key.Message".Translate()),
        EnergyType.GuildWeeklyRaid => ("Notifications.Guilds.WeeklyRaid.Key.Title".Translate(), "Notifications.Guilds.WeeklyRaid.Key.Message".Translate()),
        _ => null,
    };
}
