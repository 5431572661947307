using Game.Summons;

namespace Game.Arena.Bots;

public interface IBotSummonPoolProvider
{
    IReadOnlyList<SlimSummonConfiguration> FixedSummons { get; }
}

/// The summons from which simulated arena opponents get their heroes: the same as players', with the normal probabilities.
sealed class BotSummonPoolProvider(ISummonDefinitions definitions) : IBotSummonPoolProvider
{
    public IReadOnlyList<SlimSummonConfiguration> FixedSummons => field ??=
    [
        .. from summon in definitions.FixedSummons
           where ((SummonId)summon.fixedId).IsHeroSummon()
           select new SlimSummonConfiguration(summon.fixedId, summon.GetPossibleRewards(seasonalHeroes: null), summon.categoryProbabilityMap ?? new()),
    ];
}
