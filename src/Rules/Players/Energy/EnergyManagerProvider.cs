/*
 * Hands out one manager per energy type, created on first request and then reused. Create joins
 * the type's settings with its part of the player's save and a function that computes the cap.
 * Initialize waits until the player is ready and then creates the managers of all types, so that
 * each can schedule its notifications.
 */
using Game.Analytics;
using Game.Players.Levels;
using Game.Saves;
using Game.StaticData.Tables;
using Infrastructure.Clocks;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Players.Energy;

public sealed class EnergyManagerProvider(
    ILocalPlayerProvider players, EnergyConfiguration configuration, IPLayerProgressionConfigProvider progressionConfig,
    IPlayerEnergyNotifier notifier, ITimeProvider clock, IAnalyticsManager analytics) : IEnergyManagerProvider, IInitializable
{
    readonly PerEnergyTypeData<PlayerEnergyManager?> managers = [];

    /// Schedules the energy notifications again, since the save may come from another device.
    public void Initialize() => players.RunAfterReady(() =>
    {
        foreach (var type in Enum.GetValues<EnergyType>()) Find(type).RemindAgain();
    });

    /// <summary>
    /// Numbers outside the enum are rejected before they are used as an index.
    /// </summary>
    public IPlayerEnergyManager GetEnergyManager(EnergyType type) =>
        Enum.IsDefined(type) ? Find(type) : throw new NotSupportedException($"Unsupported energy type {type}");

    PlayerEnergyManager Find(EnergyType type) => managers[type] ?? (managers.SettableInstance[type] = Create(type));

    PlayerEnergyManager Create(EnergyType type)
    {
        // The manager and its Cap function hold on to this player and its data for as long as the
        // manager is kept.
        var player = players.Player;
        var (settings, data) = (configuration.GetForType(type), DataOf(player.data, type));
        return new(type, data, Cap, settings, notifier, clock, analytics);

        // Passed as a function and not as a number, so that each call sees the current level and
        // cap delta.
        int Cap()
        {
            if (type == EnergyType.PVE) return progressionConfig.GetLevelConfig(player.Level).Benefits.EnergyCap;
            var cap = settings.baseCap + data.explicitCapDelta;
            // A maximum below 1 means no limit. With a base of 10, a delta of 15 and a maximum of
            // 20, the cap is 20, or 25 if the maximum can be overridden.
            return settings.maxPossibleCap < 1 || settings.canOverrideMaxCap ? cap : Math.Min(cap, settings.maxPossibleCap);
        }
    }

    /// <summary>
    /// The last case stands for TowersArena. A new type needs its own case, or it would share that
    /// data.
    /// </summary>
    static EnergyData DataOf(PlayerData data, EnergyType type) => type switch
    {
        EnergyType.PVE => data.pveEnergyData,
        EnergyType.Train => data.trainEnergyData,
        EnergyType.RuzOriArena => data.ruzoriEnergyData,
        EnergyType.Guild => data.GuildEnergyData,
        EnergyType.PhantomCrystal => data.PhantomTokensData,
        EnergyType.GuildWeeklyRaid => data.GuildWeeklyRaidEnergyData,
        _ => data.TowersArenaEnergyData,
    };
}
