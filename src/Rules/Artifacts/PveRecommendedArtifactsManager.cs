/*
 * Gives enemies in battles against the computer their recommended artifacts. For each enemy and
 * artifact type, an id is calculated from difficulty, role and type; the artifact with this id is
 * reused or, if there is none yet, created from the configuration. Existing artifacts therefore
 * keep their old values after a configuration change until ClearArtifactInstanceCache deletes
 * them.
 */
using Game.Campaign;
using Game.Characters;
using Game.Saves;
using Infrastructure.Logging;

namespace Game.Artifacts;

/// Equips enemies. All enemies of the same role and difficulty share the same artifacts, which are created once and have negative ids.
public sealed class PveRecommendedArtifactsManager(
    IEnemiesArtifactsManager artifactManager, ArtifactRecommendationData recommendations, EnemiesArtifactCreationData creation, ISaveGameService saves)
    : IPveRecommendedArtifactsManager
{
    /// <summary>
    /// Bosses are skipped silently, unsupported roles with a log entry. Calling it again for the
    /// same enemies doesn't equip an artifact twice.
    /// </summary>
    public void AddRecommendedArtifactsToEnemies(IReadOnlyList<ICharacter> enemies, SagaDifficulty difficulty)
    {
        using var _ = saves.BeginTransaction();
        foreach (var enemy in enemies.Where(enemy => enemy.Type != CharacterTypes.CharacterTypeBoss))
        {
            if (!IsSupported(enemy.Role))
            {
                VududuzLogger.LogInternalErrorMessage(
                    $"Asked to populate artifacts for an unsupported character role ({enemy.Role}). "
                        + $"Is this a boss? A configuration issue? Character: {enemy.DisplayName}");
                continue;
            }
            foreach (var type in ArtifactTypeExtensions.AllValidArtifactValues)
            {
                var artifact = GetRecommendedArtifactForPveEnemy(enemy.Role, difficulty, type);
                if (!enemy.EquippedArtifacts.Contains(artifact.serialId)) artifactManager.EquipArtifactToEnemy(enemy, artifact);
            }
        }
    }

    public void ClearArtifactInstanceCache()
    {
        foreach (var difficulty in Enum.GetValues<SagaDifficulty>().Where(difficulty => creation.DesiredArtifactRank[difficulty] > 0))
            foreach (var role in Enum.GetValues<CharacterRole>().Where(IsSupported))
                foreach (var type in ArtifactTypeExtensions.AllValidArtifactValues)
                    artifactManager.DeleteEnemyArtifact(MapToArtifactInstanceId(difficulty, role, type));
    }

    /// <summary>
    /// The complement makes every id negative, even for 0: difficulty 2, role 3, type 4 give 20304
    /// and thus -20305. Roles and types must stay below 100, or ids would overlap.
    /// </summary>
    static int MapToArtifactInstanceId(SagaDifficulty difficulty, CharacterRole role, ArtifactType type)
        => ~((int)difficulty * 10000 + (int)role * 100 + (int)type);

    /// <summary>
    /// The weapon's sub-stats stand for the whole role: without any, the role counts as
    /// unsupported.
    /// </summary>
    bool IsSupported(CharacterRole role) => creation.SubModifiers[role]?[ArtifactType.Weapon] is { Count: > 0 };

    ArtifactInstanceData GetRecommendedArtifactForPveEnemy(CharacterRole role, SagaDifficulty difficulty, ArtifactType type)
    {
        var id = MapToArtifactInstanceId(difficulty, role, type);
        if (artifactManager.TryGetEnemyArtifact(id, out var known)) return known;
        var wanted = recommendations.recommendations[role]?[type] ?? default;
        var subModifiers = creation.SubModifiers[role]?[type] ?? [];
        // Extra sub-stats repeat the first ones of the list: A, B, C, D with 2 extra become A, B,
        // C, D, A, B.
        return artifactManager.CreateSpecificArtifactForEnemy(id, wanted.artifactSetId, type,
            Math.Max(1, creation.DesiredArtifactRank[difficulty]), creation.DesiredArtifactLevel,
            wanted.primaryStat, [.. subModifiers, .. subModifiers.Take(creation.ExtraSubModifiersPerDifficulty[difficulty])]);
    }
}
