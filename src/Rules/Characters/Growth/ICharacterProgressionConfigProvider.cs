namespace Game.Characters.Growth;

/// CharacterProgressionConfig for services, which have it handed to them.
public interface ICharacterProgressionConfigProvider
{
    CharacterPerLevelConfig GetLevelConfig(int level, bool isDragon) => CharacterProgressionConfig.GetLevelConfig(level, isDragon);
    CharacterPerRankConfig GetRankConfig(int rank, bool isDragon) => CharacterProgressionConfig.GetRankConfig(rank, isDragon);
    CharacterPerAscensionConfig GetAscensionConfig(int ascensionLevel, bool isDragon)
        => CharacterProgressionConfig.GetAscensionConfig(ascensionLevel, isDragon);
}

public sealed class CharacterProgressionConfigProvider : ICharacterProgressionConfigProvider;
