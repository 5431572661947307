using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Arena.Bots;

/// The part of a summon's configuration that is needed to simulate which heroes an arena opponent has got from it.
public sealed record SlimSummonConfiguration(int Id, RewardBundle RewardBundle, PerRarityData<float> CategoryProbabilityMap)
{
    public const int DAILY = 1, KING = 2, VALOR = 3, SUPREME = 6;
}
