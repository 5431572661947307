using Game.Artifacts;
using MemoryPack;

namespace Game.Rewards;

public partial class PlayerReward
{
    [MemoryPackIgnore] public ArtifactInstanceData? persistedArtifact;

    /// Restricts the artifacts that a chest can contain, instead of the restriction in the chest's definition. Only used for chests.
    [MemoryPackIgnore] public ArtifactRewardMutationData? overrideArtifactRewardMutationData;

    /// Creates a reward that returns an existing artifact unchanged.
    public static PlayerReward OfArtifact(ArtifactInstanceData artifact)
    {
        var reward = PlayerArtifactReward(artifact.artifactSetId, artifact.rank, artifact.artifactType, artifact.ExtraSubModifiers);
        reward.persistedArtifact = artifact;
        return reward;
    }

    /// Creates the artifact on the first call and returns the same one until it is given. If the reward is given again, a new artifact is created.
    public ArtifactInstanceData ToPersistedArtifact(IPlayerArtifactsManager artifacts)
    {
        if (persistedArtifact is { WasGiven: false }) return persistedArtifact;
        var type = this.ArtifactType == ArtifactType.RandomArtifact ? ArtifactTypeExtensions.GetRandomArtifactType() : this.ArtifactType;
        return persistedArtifact = artifacts.CreateNewArtifact(itemId, type, amount, this.ArtifactExtraSubModifiers);
    }
}
