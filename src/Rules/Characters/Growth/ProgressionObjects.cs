namespace Game.Characters.Growth;

/// The levels, ranks and ascensions of heroes and of dragons. The first level and rank are 1, the first ascension is 0.
public sealed record CharacterPerLevelProgressionObject(IReadOnlyList<CharacterPerLevelConfig> configs, IReadOnlyList<CharacterPerLevelConfig> dragonConfigs);

public sealed record CharacterPerRankProgressionObject(IReadOnlyList<CharacterPerRankConfig> configs, IReadOnlyList<CharacterPerRankConfig> dragonConfigs);

public sealed record CharacterPerAscensionProgressionObject(IReadOnlyList<CharacterPerAscensionConfig> configs,
    IReadOnlyList<CharacterPerAscensionConfig> dragonConfigs);
