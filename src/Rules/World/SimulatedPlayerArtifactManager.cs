/*
 * Keeps the artifacts that are made while a simulated party is generated, under a fake owner
 * instead of a real player. A party starts with Clear, then its artifacts are created, upgraded
 * and equipped, and at last WornBy finds them by the ids noted on the hero.
 */
using Game.Arena.Bots;
using Game.Artifacts;
using Game.Characters;
using Game.Players;

namespace Game.World;

/// Stores the artifacts of simulated players, separately from all saves. Each thread has its own storage, since parties are created in parallel.
sealed class SimulatedPlayerArtifactManager(IPlayerArtifactsManager artifactsManager) : IBotArtifactManager
{
    readonly ThreadLocal<FakePlayer> owners = new(() => new());

    FakePlayer Owner => owners.Value!;
    Dictionary<int, ArtifactInstanceData> Gear => Owner.data.artifacts;

    public void Clear() => Gear.Clear();

    public ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank)
    {
        var artifact = artifactsManager.CreateNewArtifact(artifactSetId, artifactType, rank, extraSubModifiers: 0);
        // Count + 1 is a free id because artifacts leave Gear only all at once, in Clear.
        artifact.serialId = Gear.Count + 1;
        return Gear[artifact.serialId] = artifact;
    }

    public void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times)
    {
        for (var i = 0; i < times; i++) artifactsManager.UpgradeArtifact(artifact, isEnemyArtifact: true);
    }

    public void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact)
    {
        enemy.Player = Owner;
        (enemy.Data.equippedArtifacts ??= []).Add(artifact.serialId);
    }

    /// <summary>
    /// The lookup runs while the result is read, so read it before the next Clear.
    /// </summary>
    public IEnumerable<ArtifactInstanceData> WornBy(ICharacter hero) => (hero.Data.equippedArtifacts ?? []).Select(serialId => Gear[serialId]);
}
