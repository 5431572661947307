using Game.Artifacts;
using MemoryPack;

namespace Game.Rewards;

public partial class PlayerReward
{
    [MemoryPackIgnore] public ArtifactInstanceData? persistedArtifact;

    /// For a chest: takes the place of what its definition says of its artifacts.
    [MemoryPackIgnore] public ArtifactRewardMutationData? overrideArtifactRewardMutationData;

    /// Gives an artifact back as it was.
    public static PlayerReward OfArtifact(ArtifactInstanceData artifact)
    {
        var reward = PlayerArtifactReward(artifact.artifactSetId, artifact.rank, artifact.artifactType, artifact.ExtraSubModifiers);
        reward.persistedArtifact = artifact;
        return reward;
    }

    /// The artifact that the reward stands for: made once, then the same until it is given. Who gives the reward again gives another one.
    public ArtifactInstanceData ToPersistedArtifact(IPlayerArtifactsManager artifacts)
    {
        if (persistedArtifact is { WasGiven: false }) return persistedArtifact;
        var type = this.ArtifactType == ArtifactType.RandomArtifact ? ArtifactTypeExtensions.GetRandomArtifactType() : this.ArtifactType;
        return persistedArtifact = artifacts.CreateNewArtifact(itemId, type, amount, this.ArtifactExtraSubModifiers);
    }
}
