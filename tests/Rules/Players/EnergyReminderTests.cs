/*
 * Checks that the reminder for full energy is set again when a save is opened on another device.
 * The first household uses energy, notes the seconds to its reminder and saves; the second loads
 * the same disk ten minutes later.
 */
using Game.Notifications;
using Game.Players.Energy;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Tests.Players;

public sealed class EnergyReminderTests
{
    /// Loading the save has cancelled all reminders, since they belonged to the previous one.
    [Fact]
    public void A_kingdom_that_has_come_to_another_device_tells_there_when_its_energy_is_full()
    {
        const int Pause = 600;
        var disk = GrownPlayer.Disk(7).Copy();
        long promised;
        using (var home = new Household(disk, content: RealContent.Tables))
        {
            home.Get<IEnergyManagerProvider>().GetEnergyManager(EnergyType.PVE).UseEnergy(int.MaxValue / 2, "Test");
            promised = SecondsToReminder(home)!.Value;
            home.Saves.Save();
            // Cleared after saving, so the reminder found later can only come from loading.
            home.Get<IDeviceNotificationsHelper>().ClearNotifications();
            Assert.Null(SecondsToReminder(home));
        }
        using var elsewhere = new Household(disk, now: new DateTime(2026, 5, 4, 12, 0, 0).AddSeconds(Pause), content: RealContent.Tables);
        // The moment of full energy is unchanged, so 600 seconds fewer remain.
        Assert.Equal(promised - Pause, SecondsToReminder(elsewhere));
    }

    static long? SecondsToReminder(Household home) => home.Get<IDeviceNotificationsHelper>().SecondsUntilNotification(IDeviceNotificationsHelper.NOTIF_ENERGY, $"{EnergyType.PVE}");
}
