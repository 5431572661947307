namespace Game.Characters.Growth;

/// Provides the values that depend on a character's level, rank and ascension, from the game's content.
public interface ICharacterProgressionConfigProvider
{
    CharacterPerLevelConfig GetLevelConfig(int level, bool isDragon) => CharacterProgressionConfig.GetLevelConfig(level, isDragon);
    CharacterPerRankConfig GetRankConfig(int rank, bool isDragon) => CharacterProgressionConfig.GetRankConfig(rank, isDragon);
    CharacterPerAscensionConfig GetAscensionConfig(int ascensionLevel, bool isDragon)
        => CharacterProgressionConfig.GetAscensionConfig(ascensionLevel, isDragon);
}

public sealed class CharacterProgressionConfigProvider : ICharacterProgressionConfigProvider;
