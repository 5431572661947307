namespace Game.Characters.Growth;

/// The configurations of the levels of heroes and of dragons. The first entry is for level 1.
public sealed record CharacterPerLevelProgressionObject(IReadOnlyList<CharacterPerLevelConfig> configs, IReadOnlyList<CharacterPerLevelConfig> dragonConfigs);

public sealed record CharacterPerRankProgressionObject(IReadOnlyList<CharacterPerRankConfig> configs, IReadOnlyList<CharacterPerRankConfig> dragonConfigs);

public sealed record CharacterPerAscensionProgressionObject(IReadOnlyList<CharacterPerAscensionConfig> configs,
    IReadOnlyList<CharacterPerAscensionConfig> dragonConfigs);
