using Game.Arena;
using Game.Players;
using Game.Players.Statuses;
using Infrastructure.Logging;

namespace Game.Pillars;

/// The pillars of power strengthen all heroes of their class.
public sealed class PillarsStatusesProvider : ListStatusesProvider, IGlobalStatuses
{
    readonly PillarsOfPowerConfigObject configuration;

    public PillarsStatusesProvider(ILocalPlayerProvider players, PillarsOfPowerConfigObject configuration)
    {
        this.configuration = configuration;
        players.RunWhenLocalPlayerReady(player => CalculateStatuses(player.data.pillarsData));
    }

    public GlobalStatusType Type => GlobalStatusType.PillarsOfPower;

    /// After each upgrade of a pillar.
    public void CalculateStatuses(PillarsPlayerData pillars)
    {
        potentialStatuses.Clear();
        foreach (var (characterClass, items) in pillars.items)
            foreach (var item in items ?? [])
                if (configuration.GetClassConfig(characterClass).items.ElementAtOrDefault(item.itemId)?.levels.ElementAtOrDefault(item.level) is { } level)
                    potentialStatuses.AddRange(level.statModifiers.Select(modifier => new PotentialStatus
                    {
                        statModifier = modifier,
                        filters = [StatusFilters.CreateClassStatusFilter(characterClass)],
                    }));
                else VududuzLogger.LogReportedError($"There is no pillar {item.itemId} of level {item.level} for class {characterClass}");
    }
}
