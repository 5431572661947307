using Game.Arena;
using Game.Characters;
using Game.Players;
using Game.Players.Statuses;
using Infrastructure.Logging;

namespace Game.Pillars;

/// Provides the stat bonuses that heroes get from the pillar of power of their class, which the player upgrades stone by stone.
public sealed class PillarsStatusesProvider : ListStatusesProvider, IGlobalStatusProvider
{
    readonly PillarsOfPowerConfigObject configuration;

    public PillarsStatusesProvider(ILocalPlayerProvider players, PillarsOfPowerConfigObject configuration)
    {
        this.configuration = configuration;
        players.RunWhenLocalPlayerReady(player => CalculateStatuses(player.data.pillarsData.GetClassData));
    }

    public GlobalStatusType Type => GlobalStatusType.PillarsOfPower;

    /// Calculates the stat bonuses that the stones in the pillars of power give to the heroes of each class. Called after each upgrade of a stone.
    public void CalculateStatuses(Func<CharacterClasses, IReadOnlyList<PillarsItemPlayerData>> stonesOf)
    {
        potentialStatuses.Clear();
        foreach (var characterClass in Enum.GetValues<CharacterClasses>())
            foreach (var item in stonesOf(characterClass))
                if (item.itemId >= 0 && item.itemId < configuration.GetStones(characterClass).Count && item.level >= 0 && item.level <= configuration.MaxLevel)
                    potentialStatuses.Add(new()
                    {
                        statModifier = configuration.GetBonus(configuration.GetStones(characterClass)[item.itemId], item.level),
                        filters = [StatusClassFilterExtensions.CreateClassStatusFilter(characterClass)],
                    });
                else VududuzLogger.LogReportedError($"There is no stone {item.itemId} of level {item.level} in the pillar of {characterClass}");
    }
}
