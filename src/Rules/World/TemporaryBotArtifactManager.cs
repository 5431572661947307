using Game.Arena.Bots;
using Game.Artifacts;
using Game.Characters;
using Game.Players;

namespace Game.World;

/// Gear of people whom nobody has met yet. It lies here, so that no save ever hears of it. Each thread that raises a party has a wardrobe of its own.
sealed class TemporaryBotArtifactManager(IPlayerArtifactsManager smith) : IBotArtifactManager
{
    readonly ThreadLocal<FakePlayer> owners = new(() => new());

    FakePlayer Owner => owners.Value!;
    Dictionary<int, ArtifactInstanceData> Gear => Owner.data.artifacts;

    public void Clear() => Gear.Clear();

    public ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank)
    {
        var artifact = smith.CreateNewArtifact(artifactSetId, artifactType, rank, extraSubModifiers: 0);
        artifact.serialId = Gear.Count + 1;
        return Gear[artifact.serialId] = artifact;
    }

    public void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times)
    {
        for (var i = 0; i < times; i++) smith.UpgradeArtifact(artifact, isEnemyArtifact: true);
    }

    public void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact)
    {
        enemy.Player = Owner;
        (enemy.Data.equippedArtifacts ??= []).Add(artifact.serialId);
    }

    public IEnumerable<ArtifactInstanceData> WornBy(ICharacter hero) => (hero.Data.equippedArtifacts ?? []).Select(serialId => Gear[serialId]);
}
