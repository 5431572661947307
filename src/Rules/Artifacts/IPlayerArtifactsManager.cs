using Game.Characters;
using Game.Players;

namespace Game.Artifacts;

public interface IPlayerArtifactsManager
{
    /// Tells how many there were before.
    event Action<int>? OnUnequippedArtifactsCountChanged;

    int UnequippedArtifactsCount { get; }
    int MaxUnequippedArtifactsCount { get; }
    bool IsArtifactInventoryFull => UnequippedArtifactsCount >= MaxUnequippedArtifactsCount;

    ArtifactInstanceData? GetArtifact(int serialId);

    /// Belongs to nobody yet.
    ArtifactInstanceData CreateNewArtifact(int artifactSetId, ArtifactType artifactType, int rank, int extraSubModifiers);

    void AddArtifactToPlayer(ArtifactInstanceData artifact, GameSource source);
    void UnEquipArtifact(ICharacter character, ArtifactInstanceData artifact);
    bool DeletePlayerArtifact(int serialId);
    void RecordSoldArtifactFromConversion(ArtifactInstanceData artifact, int sellValue);
}
