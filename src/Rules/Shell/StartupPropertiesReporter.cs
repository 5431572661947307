/*
 * Describes the device and the player to analytics when the game starts, and keeps some of it
 * current afterwards. Initialize sends what is known without a player at once, and leaves the
 * name, army size and currency to a callback that runs when the local player is ready. Two signal
 * listeners then update the connection state and the name.
 */
using System.Globalization;
using Game.Analytics;
using Game.CloudSaves.Linking;
using Game.Identity;
using Game.Notifications;
using Game.Players;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Signals;
using Infrastructure.Versions;

namespace Game.Shell;

/// Sends the properties of the player and the device to analytics at the start.
public sealed class StartupPropertiesReporter(
    IAnalyticsManager analytics, ILocalPlayerProvider players, IDeviceNotificationsHelper reminders, IProjectContextSignalBus signals) : SignalListenerBase
{
    /// <summary>
    /// The user's id is refreshed before any property is sent. ReportDevice sets IsConnected to
    /// false before the listener for sync changes is added, so the initial value can't overwrite a
    /// later one.
    /// </summary>
    public override void Initialize()
    {
        analytics.RefreshUserIDS();
        ReportDevice();
        analytics.UpdateUserProperty("AppBuildNumber", BuildInfo.BUILD_VERSION);
        analytics.SetLanguageProperties();
        players.RunWhenLocalPlayerReady(player =>
        {
            ReportName(player);
            analytics.RefreshArmySizeProperty(player);
            analytics.UpdateMultiBattleCurrency(
                player.itemAmount(PurchaseableItemTypes.MultiBattleCurrency, ConsumableItemSystem.ITEM_ID_MULTI_BATTLE_CURRENCY));
        });
        listening.To<CloudSyncStateChangedSignal>(signals, sync => analytics.SetProfileProperty("IsConnected", sync.isSyncEnabled));
        // The signal only triggers the report; the name itself is read from the local player.
        listening.To<PlayerChangedNameSignal>(signals, _ => players.RunWhenLocalPlayerReady(ReportName));
    }

    /// Reports the device's properties to analytics. Values that aren't available on desktop systems are 0.
    void ReportDevice()
    {
        // Concerns the process, not the system: a 32-bit process on 64-bit Windows reports false.
        analytics.SetProfileProperty("SysIs64Bit", Environment.Is64BitProcess);
        analytics.SetProfileProperty("SysProcessorCount", Environment.ProcessorCount);
        // Shifting by 20 bits turns bytes into mebibytes, so 8,589,934,592 bytes become 8192,
        // which fits an int.
        analytics.SetProfileProperty("SysMemorySize", (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20));
        analytics.SetProfileProperty("SysGraphicsMemorySize", 0);
        analytics.SetProfileProperty("SysMaxTextureSize", 0);
        analytics.SetProfileProperty("SysGraphicsDeviceType", "OpenGL");
        analytics.SetProfileProperty("SysSupportsAstcMask", 0);
        analytics.SetProfileProperty("PushAllowed", reminders.AreNotificationsAllowed);
        analytics.SetProfileProperty("IsConnected", false);
        // This is the language of the installed operating system; the one chosen in the game is
        // sent by SetLanguageProperties.
        analytics.SetSuperProperty("DeviceLanguage", CultureInfo.InstalledUICulture.EnglishName);
    }

    void ReportName(IPlayer player)
    {
        analytics.SetSuperProperty("$name", player.name ?? "");
        analytics.SetProfileProperty("$name", player.name ?? "");
    }
}
