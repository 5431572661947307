using Game.Characters;
using Game.Players;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Artifacts;

/// Keeps the artifacts of the player, worn or not.
public sealed class PlayerArtifactsManager(ILocalPlayerProvider players, IForgeArtifactCapFromSaveProvider forge, ITimeProvider clock) : IPlayerArtifactsManager
{
    const int MAX_RANK = 6;

    public event Action<int>? OnUnequippedArtifactsCountChanged;

    public int UnequippedArtifactsCount => Data.artifacts.Values.Count(artifact => artifact.characterSerialId == 0);
    public int MaxUnequippedArtifactsCount =>
        Math.Max(DataLoader.GameEconomyData.artifactsData.maxArtifactsInInventory + forge.GetForgeArtifactCapBonus(), Data.explicitArtifactCap);

    PlayerData Data => players.LocalPlayer?.data ?? throw new InvalidOperationException("Artifacts belong to a player, and there is none yet.");

    public ArtifactInstanceData? GetArtifact(int serialId) => Data.artifacts.GetValueOrDefault(serialId) ?? Data.EnemyArtifacts.GetValueOrDefault(serialId);

    /// The attributes stand there without a value until they are rolled.
    public ArtifactInstanceData CreateNewArtifact(int artifactSetId, ArtifactType artifactType, int rank, int extraSubModifiers) => new()
    {
        artifactSetId = artifactSetId,
        artifactType = artifactType,
        rank = Math.Clamp(rank, 1, MAX_RANK),
        subModifiers = extraSubModifiers > 0 ? [.. Enumerable.Repeat(0, extraSubModifiers).Select(_ => new CharacterModifier(ModifierType.ModifyAttack, CharacterModifier.ModifyOperationType.Add, 0))] : null,
    };

    public void AddArtifactToPlayer(ArtifactInstanceData artifact, GameSource source)
    {
        if (Data.artifacts.GetValueOrDefault(artifact.serialId) == artifact)
        {
            VududuzLogger.LogReportedError($"AddArtifactToPlayer: artifact {artifact.serialId} is already in the inventory, skipping the duplicate grant (source: {source})");
            return;
        }
        artifact.characterSerialId = 0;
        Counting(() => Data.artifacts[artifact.serialId = NextSerialId()] = artifact);
    }

    public void UnEquipArtifact(ICharacter character, ArtifactInstanceData artifact)
    {
        character.Data.equippedArtifacts?.Remove(artifact.serialId);
        Counting(() => artifact.characterSerialId = 0);
    }

    public bool DeletePlayerArtifact(int serialId)
    {
        var isDeleted = false;
        Counting(() => isDeleted = Data.artifacts.Remove(serialId));
        return isDeleted;
    }

    public void RecordSoldArtifactFromConversion(ArtifactInstanceData artifact, int sellValue)
    {
        artifact.serialId = NextSerialId();
        (Data.soldArtifacts ??= []).Add(new() { artifact = artifact, sellValue = sellValue, soldAtTimestamp = clock.Now.toRoundedTimestamp() });
    }

    int NextSerialId()
    {
        var id = Math.Max(1, Data.nextArtifactSerialId);
        Data.nextArtifactSerialId = id + 1;
        return id;
    }

    void Counting(Action change)
    {
        var before = UnequippedArtifactsCount;
        change();
        if (UnequippedArtifactsCount != before) OnUnequippedArtifactsCountChanged?.Invoke(before);
    }
}
