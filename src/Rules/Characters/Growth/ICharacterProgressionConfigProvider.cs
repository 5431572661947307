namespace Game.Characters.Growth;

/// Gives services injectable access to CharacterProgressionConfig.
public interface ICharacterProgressionConfigProvider
{
    CharacterPerLevelConfig GetLevelConfig(int level, bool isDragon) => CharacterProgressionConfig.GetLevelConfig(level, isDragon);
    CharacterPerRankConfig GetRankConfig(int rank, bool isDragon) => CharacterProgressionConfig.GetRankConfig(rank, isDragon);
    CharacterPerAscensionConfig GetAscensionConfig(int ascensionLevel, bool isDragon)
        => CharacterProgressionConfig.GetAscensionConfig(ascensionLevel, isDragon);
}

public sealed class CharacterProgressionConfigProvider : ICharacterProgressionConfigProvider;
