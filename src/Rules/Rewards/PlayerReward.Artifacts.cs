using Game.Artifacts;
using Infrastructure.Chance;
using MemoryPack;

namespace Game.Rewards;

public partial class PlayerReward
{
    [MemoryPackIgnore] public ArtifactInstanceData? persistedArtifact;

    /// The artifact that the reward stands for: made once, then always the same.
    public ArtifactInstanceData ToPersistedArtifact(IPlayerArtifactsManager artifacts) => persistedArtifact ??= artifacts.CreateNewArtifact(
        itemId, this.ArtifactType == ArtifactType.RandomArtifact ? RandomArtifactType() : this.ArtifactType, amount, this.ArtifactExtraSubModifiers);

    public static ArtifactType RandomArtifactType() => (ArtifactType)GameRandom.Next((int)ArtifactType.Ring);
}
