using Game.Artifacts;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Diagnostics;

namespace Game.Arena;

/// Equips the heroes of other players. Their artifacts are stored with those of enemies and get new ids.
public sealed class OpponentArtifactEquipper(IEnemiesArtifactsManager enemiesArtifactsManager, IArtifactDataProvider artifactDataProvider)
{
    /// Stores the artifacts of another player's party and equips his heroes with them. Pieces of unknown sets are left out; then it returns false. `stored`
    /// receives the new ids of the artifacts.
    public bool VerifyAndApplyPartyArtifacts(IReadOnlyList<CharacterData> heroes, IEnumerable<ArtifactInstanceData> artifacts, ICollection<int>? stored = null)
    {
        var isComplete = true;
        foreach (var hero in heroes) hero.equippedArtifacts = [];
        foreach (var artifact in artifacts)
        {
            if (artifactDataProvider.GetSetData(artifact.artifactSetId) is not { Availability: DataAvailability.Available })
            {
                BugsnagWrapper.Breadcrumb(
                    $"Party contained an unknown/unavailable artifact set (set-id: {artifact.artifactSetId}). Ignoring artifact {artifact.serialId}");
                isComplete = false;
                continue;
            }
            var owner = artifact.characterSerialId;
            artifact.serialId = 0;                                // the ids belong to another player's save
            enemiesArtifactsManager.AddArtifactToEnemies(artifact);
            stored?.Add(artifact.serialId);
            foreach (var hero in heroes.Where(hero => hero.serialId == owner)) hero.equippedArtifacts!.Add(artifact.serialId);
            artifact.characterSerialId = 0;
        }
        foreach (var hero in heroes) hero.serialId = 0;
        return isComplete;
    }

    public void Forget(IEnumerable<int> stored)
    {
        foreach (var serialId in stored) enemiesArtifactsManager.DeleteEnemyArtifact(serialId);
    }
}
