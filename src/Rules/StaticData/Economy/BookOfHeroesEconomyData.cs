using Game.Characters;
using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// Gold for a look at somebody whom the player hasn't met.
public sealed class BookOfHeroesEconomyData
{
    public PerRarityData<int> goldForHeroCharacterReveal { get; init; } = new();
    public int goldForBossReveal { get; init; }

    public int GoldForCharacterReveal(CharacterTypes characterType, ObjectRarity rarity) =>
        characterType == CharacterTypes.CharacterTypeBoss ? goldForBossReveal : goldForHeroCharacterReveal[rarity];
}
