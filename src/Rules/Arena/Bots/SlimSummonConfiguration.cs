using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Arena.Bots;

/// As much of a summon as it takes to guess what a bot would have drawn from it.
public sealed record SlimSummonConfiguration(int Id, RewardBundle RewardBundle, PerRarityData<float> CategoryProbabilityMap)
{
    public const int DAILY = 1, KING = 2, VALOR = 3, SUPREME = 6;
}
