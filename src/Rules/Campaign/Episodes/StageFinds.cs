using Game.Artifacts;

namespace Game.Campaign.Episodes;

public readonly record struct StageArtifactData(ArtifactType artifactType, int minRank, int maxRank);

/// The heroes that any victory can give, and those that only the first victory gives.
public sealed record StageCharacterRewards(IReadOnlyList<int> possibleCharacterIds, IReadOnlyList<int> firstTimeCharacterIds);
