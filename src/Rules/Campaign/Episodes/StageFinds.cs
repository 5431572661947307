using Game.Artifacts;

namespace Game.Campaign.Episodes;

public readonly record struct StageArtifactData(ArtifactType artifactType, int minRank, int maxRank);

/// The heroes whom a stage can always give, and those of its first victory.
public sealed record StageCharacterRewards(IReadOnlyList<int> possibleCharacterIds, IReadOnlyList<int> firstTimeCharacterIds);
