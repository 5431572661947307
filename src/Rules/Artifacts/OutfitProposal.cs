namespace Game.Artifacts;

/// All that a hero would wear, how many of them anew, how many would go back into the bag, and how many of these are upgraded.
public sealed record OutfitProposal(IReadOnlyList<ArtifactInstanceData> Pieces,
    int PutOn, int TakenOff, int UpgradedTakenOff, OutfitStats Now, OutfitStats Then);

/// What the player sees of it.
public readonly record struct OutfitStats(int Power, int Attack, int Health);
