using Game.Summons;

namespace Game.Arena.Bots;

public interface IBotSummons
{
    IReadOnlyList<SlimSummonConfiguration> FixedSummons { get; }
}

/// Bots meet whoever players meet, at the odds of an ordinary day.
sealed class BotSummons(ISummonDefinitions definitions) : IBotSummons
{
    public IReadOnlyList<SlimSummonConfiguration> FixedSummons => field ??=
    [
        .. from summon in definitions.FixedSummons
           where ((SummonId)summon.fixedId).IsHeroSummon()
           select new SlimSummonConfiguration(summon.fixedId, summon.GetPossibleRewards(seasonalHeroes: null), summon.categoryProbabilityMap ?? new()),
    ];
}
