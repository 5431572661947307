using Game.Artifacts;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Diagnostics;

namespace Game.Arena;

/// Dresses heroes of other players. Their gear lies among the enemies' artifacts, where each piece gets a number of its own.
public sealed class OpponentArtifactEquipper(IEnemiesArtifactsManager enemiesArtifactsManager, IArtifactDataProvider artifactDataProvider)
{
    /// Takes the records over. Pieces of sets that the game doesn't know are left out: then it answers false.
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
            artifact.serialId = 0;                                // their numbers are those of another save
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
