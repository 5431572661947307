using Game.Summons;

namespace Game.Arena.Bots;

public interface IBotHeroSummonsProvider
{
    IReadOnlyList<SlimSummonConfiguration> FixedSummons { get; }
}

/// The summons that bots use: the same as players', with the normal probabilities.
sealed class BotHeroSummonsProvider(ISummonDefinitions definitions) : IBotHeroSummonsProvider
{
    public IReadOnlyList<SlimSummonConfiguration> FixedSummons => field ??=
    [
        .. from summon in definitions.FixedSummons
           where ((SummonId)summon.fixedId).IsHeroSummon()
           select new SlimSummonConfiguration(summon.fixedId, summon.GetPossibleRewards(seasonalHeroes: null), summon.categoryProbabilityMap ?? new()),
    ];
}
