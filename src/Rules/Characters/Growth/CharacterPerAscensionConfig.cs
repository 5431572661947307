/*
 * Adds the price of the next ascension by rarity to the bonuses.
 */
using Game.StaticData.Tables;

namespace Game.Characters.Growth;

public sealed class CharacterPerAscensionConfig : CharacterPerTierConfig
{
    public PerRarityData<CharacterAscensionCostConfig> CostForNextLevelPerRarity { get; init; } = new();
}
