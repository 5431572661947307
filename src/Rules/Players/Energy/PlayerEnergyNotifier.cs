/*
 * Turns the state that PlayerEnergyManager passes on after a change of energy into a scheduled
 * device notification for that energy type. UpdateNotifications chooses the time and decides
 * whether a reminder is worthwhile, then registers it through Remind or clears it. The texts are
 * translated when a notification is registered, which is why Initialize has to register the
 * pending ones again after a change of language.
 */
using Game.Notifications;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Players.Energy.IPlayerEnergyManager;
using static Game.Wording.GameConsts.Energy;

namespace Game.Players.Energy;

/// Schedules the notifications that tell absent players that their energy is full or sufficient for a battle.
public sealed class PlayerEnergyNotifier(IDeviceNotificationsHelper notifications, IProjectContextSignalBus signals) : SignalListenerBase,
    IPlayerEnergyNotifier
{
    /// <summary>
    /// Identifies a notification together with the name of the energy type. Registering, looking up
    /// and clearing must use the same pair.
    /// </summary>
    const string SETTINGS_KEY = IDeviceNotificationsHelper.NOTIF_ENERGY;

    /// When the player changes the language, translates the scheduled notifications about energy. Their times stay the same.
    public override void Initialize() => listening.To<LanguageChangedSignal>(signals, _ =>
    {
        // Types without a scheduled notification return null and are skipped.
        foreach (var energyType in Enum.GetValues<EnergyType>())
            if (notifications.SecondsUntilNotification(SETTINGS_KEY, energyType.ToString()) is { } seconds) Remind(energyType, seconds);
    });

    public void UpdateNotifications(EnergyType energyType, int missingEnergy, int energyCap, int currentSecondsToNextGain, int normalSecondsToGain)
    {
        // With 3 points missing, 120 seconds to the next one and 300 per point, this is 120 + 300
        // * 2 = 720.
        var secondsToFull = currentSecondsToNextGain + normalSecondsToGain * (missingEnergy - 1);
        // The guild types remind at the next point, the others when the energy is full. The
        // default case requires that at most 40% of the cap is left: with a cap of 50, 20 points
        // qualify and 21 don't.
        var (isWorthIt, seconds) = energyType switch
        {
            EnergyType.Guild or EnergyType.GuildWeeklyRaid => (missingEnergy > 0, currentSecondsToNextGain),
            EnergyType.PhantomCrystal => (missingEnergy > 1, secondsToFull),
            _ => (5 * (energyCap - missingEnergy) <= 2 * energyCap, secondsToFull),
        };
        if (isWorthIt) Remind(energyType, seconds);
        else notifications.ClearNotification(SETTINGS_KEY, energyType.ToString());
    }

    /// <summary>
    /// Registers nothing for types without texts, such as Train.
    /// </summary>
    void Remind(EnergyType energyType, long seconds)
    {
        if (GetTexts(energyType) is var (title, text)) notifications.RegisterNotification(text, seconds, SETTINGS_KEY, energyType.ToString(), title);
    }

    static (string title, string text)? GetTexts(EnergyType energyType) => energyType switch
    {
        EnergyType.PVE => ("Notifications.Energy.Title".Translate(), "Notifications.Energy.Message".Translate()),
        EnergyType.RuzOriArena => (EnergyNameFromType(energyType), "Notifications.Arena.Message".Translate()),
        EnergyType.TowersArena => (EnergyNameFromType(energyType), "Notifications.TowersArena.Message".Translate()),
        EnergyType.PhantomCrystal => (EnergyNameFromType(energyType), "Notifications.Phantom.Message".Translate()),
        EnergyType.Guild => ("Notifications.Guilds.Key.Title".Translate(), "Notifications.Guilds.Key.Message".Translate()),
        EnergyType.GuildWeeklyRaid => ("Notifications.Guilds.WeeklyRaid.Key.Title".Translate(), "Notifications.Guilds.WeeklyRaid.Key.Message".Translate()),
        _ => null,
    };
}
