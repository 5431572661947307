/*
 * Keeps the gear of generated heroes under one fake owner instead of a real player. Gear is
 * created, upgraded and equipped here, and WornBy then finds it by the ids noted on the hero. All
 * callers of an instance share the owner, so finish one party before calling Clear for the next.
 */
using Game.Arena.Bots;
using Game.Artifacts;
using Game.Characters;
using Game.Players;

namespace Game.World;

/// Gear of people whom nobody has met yet. It lies here, so that no save ever hears of it.
sealed class Wardrobe(IPlayerArtifactsManager smith) : IBotWardrobe
{
    readonly FakePlayer owner = new();
    int lastSerialId;

    public void Clear()
    {
        owner.data.artifacts.Clear();
        // Ids may start over only because the old gear has just been removed.
        lastSerialId = 0;
    }

    public ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank)
    {
        var artifact = smith.CreateNewArtifact(artifactSetId, artifactType, rank, extraSubModifiers: 0);
        artifact.serialId = ++lastSerialId;
        return owner.data.artifacts[lastSerialId] = artifact;
    }

    public void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times)
    {
        for (var i = 0; i < times; i++) smith.UpgradeArtifact(artifact, isEnemyArtifact: true);
    }

    public void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact)
    {
        enemy.Player = owner;
        (enemy.Data.equippedArtifacts ??= []).Add(artifact.serialId);
    }

    /// <summary>
    /// Looks the gear up only while the result is read, so a Clear in between makes it throw.
    /// </summary>
    public IEnumerable<ArtifactInstanceData> WornBy(ICharacter hero) => (hero.Data.equippedArtifacts ?? []).Select(serialId => owner.data.artifacts[serialId]);
}
