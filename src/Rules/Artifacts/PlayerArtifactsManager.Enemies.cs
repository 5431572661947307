/*
 * Keeps enemy artifacts in Data.EnemyArtifacts, keyed by serialId and apart from the player's own
 * in Data.artifacts. An artifact is either rolled by CreateAndAddNewArtifactToEnemies or built
 * from given stats by CreateSpecificArtifactForEnemy, and both store it through
 * AddArtifactToEnemies. Upgrading and equipping reuse the player's methods with a flag for
 * enemies. An artifact must be stored here before UpgradeEnemyArtifact accepts it.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Characters;
using Infrastructure.Logging;

namespace Game.Artifacts;

/// The part that stores the artifacts of enemies and other players' heroes, which share the id sequence with the player's.
public sealed partial class PlayerArtifactsManager
{
    public void DeleteEnemyArtifact(int serialId) => Data.EnemyArtifacts.Remove(serialId);

    public void AddArtifactToEnemies(ArtifactInstanceData artifact)
    {
        // A newly rolled artifact still has id 0 and gets its number here. This must come before
        // the next line, which uses the id as the key.
        if (artifact.serialId >= 0) artifact.serialId = GetNextArtifactSerialId();
        Data.EnemyArtifacts[artifact.serialId] = artifact;
    }

    public ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank)
    {
        var artifact = CreateNewArtifact(artifactSetId, artifactType, rank, extraSubModifiers: 0);
        AddArtifactToEnemies(artifact);
        return artifact;
    }

    /// <summary>
    /// Uses the same upgrade as the player's artifacts, but the flag leaves out missions, signals
    /// and the seeded roll. Zero times does nothing. A negative number, or an id that isn't solely
    /// an enemy's, is logged and changes nothing.
    /// </summary>
    public void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times)
    {
        if (times < 0) VududuzLogger.LogReportedErrorOnce($"times should be greater or equal to 0. Actual: {times}", "UpgradeEnemyArtifact.times");
        else if (!IsValidEnemyArtifactId(artifact.serialId) || Data.artifacts.ContainsKey(artifact.serialId)) VududuzLogger.LogReportedErrorOnce(
            $"UpgradeEnemyArtifact should only be enacted on enemy artifacts. SerialId: {artifact.serialId}", $"UpgradeEnemyArtifact.{artifact.serialId}");
        else for (var i = 0; i < times; i++) UpgradeArtifact(artifact, isEnemyArtifact: true);
    }

    public void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact) => EquipArtifact(enemy, artifact, isEnemyCharacter: true);

    public bool IsValidEnemyArtifactId(int artifactId) => Data.EnemyArtifacts.ContainsKey(artifactId);

    public bool TryGetEnemyArtifact(int artifactSerialId, [NotNullWhen(true)] out ArtifactInstanceData? artifact)
    {
        artifact = IsValidEnemyArtifactId(artifactSerialId) ? GetArtifact(artifactSerialId) : null;
        return artifact != null;
    }

    public ArtifactInstanceData CreateSpecificArtifactForEnemy(int serialId, int artifactSetId, ArtifactType artifactType, int rank, int level,
        CharacterStatType requestedPrimaryModifierStatType, IReadOnlyList<ArtifactModifier> requestedSubModifiers)
    {
        // An existing artifact is returned as it is, and the requested stats are ignored.
        if (TryGetEnemyArtifact(serialId, out var existing))
        {
            VududuzLogger.LogReportedErrorOnce($"Trying to create artifact with serialId {serialId} but it already exists."
                + "This should've been resolved from cache prior to this invocation", $"CreateSpecificArtifactForEnemy.{serialId}");
            return existing;
        }
        var type = requestedPrimaryModifierStatType.ToModifierType();
        // Matches by stat type alone, without comparing the operation, so the first possible
        // modifier of that type is taken.
        var artifactModifier = artifactData.GetArtifactCreationData(artifactType).possiblePrimaryModifiers
            .FirstOrDefault(modifier => modifier.ToCharacterModifierType() == type);
        // Nothing is rolled for the sub-stats: they get the plain value for the rank, without the
        // random spread that AddSubModifier applies. The primary value is calculated for the given
        // level at once, so no upgrades need to be replayed.
        var artifact = new ArtifactInstanceData
        {
            serialId = serialId,
            artifactSetId = artifactSetId,
            artifactType = artifactType,
            rank = rank,
            level = level,
            primaryModifier = GeneratePrimaryModifier(artifactType, rank, level, artifactModifier),
            subModifiers = [.. requestedSubModifiers.Select(modifier => Make(modifier, artifactData.GetSubValue(modifier, rank)))],
        };
        AddArtifactToEnemies(artifact);
        return artifact;
    }
}
