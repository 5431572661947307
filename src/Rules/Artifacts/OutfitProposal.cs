namespace Game.Artifacts;

/// A proposed set of artifacts: all pieces, how many are new, how many return to the storage, and how many of those are upgraded.
public sealed record OutfitProposal(IReadOnlyList<ArtifactInstanceData> Pieces,
    int PutOn, int TakenOff, int UpgradedTakenOff, OutfitStats Now, OutfitStats Then);

/// The hero's stats that are shown for a proposed set of artifacts.
public readonly record struct OutfitStats(int Power, int Attack, int Health);
