namespace Game.Artifacts;

/// All that a hero would wear, how many of them anew, and how many would go back into the bag.
public sealed record OutfitProposal(IReadOnlyList<ArtifactInstanceData> Pieces, int PutOn, int TakenOff, int PowerNow, int PowerThen);
