/*
 * Keeps three records in step whenever an artifact changes hands: its characterSerialId, where 0
 * means that nobody wears it, the wearer's equippedArtifacts list, and a cached count of unworn
 * artifacts. Each method that changes the count reads UnequippedArtifactsCount first, then alters
 * the data, then hands the new number to ChangeCount, which raises the event unless BatchChanges
 * is holding it back. Deleting builds on unequipping: a worn artifact returns to the storage
 * before it is removed. Signals, missions and analytics are notified after the data has changed.
 */
using Game.Analytics;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Artifacts;

/// The player's and enemies' artifacts. All changes to artifacts are made here.
public sealed partial class PlayerArtifactsManager(
    ILocalPlayerProvider players, IArtifactDataProvider artifactData, GameEconomyDataObject economy,
    IForgeArtifactCapFromSaveProvider forge, IPlayerSideQuestManager missions,
    IProjectContextSignalBus signals, IAnalyticsManager analytics, ISaveGameService saves, ITimeProvider clock)
    : IPlayerArtifactsManager, IEnemiesArtifactsManager, IArtifactMigrationManager
{
    /// The number of artifacts in the storage. Counted once per player, then updated with each change.
    int unequippedCount;
    /// <summary>
    /// The data that the count was taken from. Null at first, so the first read of
    /// UnequippedArtifactsCount does the counting.
    /// </summary>
    PlayerData? countedPlayer;
    /// <summary>
    /// While true, ChangeCount updates the number without raising the event.
    /// </summary>
    bool isChangingTogether;

    /// <summary>
    /// Passes the count from before the change. The new one is read from UnequippedArtifactsCount.
    /// </summary>
    public event Action<int>? OnUnequippedArtifactsCountChanged;

    public IReadOnlyDictionary<int, ArtifactInstanceData> Artifacts => Data.artifacts;

    public int UnequippedArtifactsCount
    {
        get
        {
            if (countedPlayer != Data) (countedPlayer, unequippedCount) = (Data, Data.artifacts.Values.Count(artifact => artifact.characterSerialId == 0));
            return unequippedCount;
        }
    }

    /// <summary>
    /// The explicit cap is a lower bound, not an addition: if economy and forge give 100 + 20, a
    /// cap of 150 results in 150, a cap of 90 in 120.
    /// </summary>
    public int MaxUnequippedArtifactsCount
        => Math.Max(economy.artifactsData.maxArtifactsInInventory + forge.GetForgeArtifactCapBonus(), Data.explicitArtifactCap);

    PlayerData Data => players.Player.data;

    /// <summary>
    /// The fallback is used only without a local player; if both are missing, the result is null
    /// without a log entry. An unknown id is logged and also gives null.
    /// </summary>
    public ArtifactInstanceData? GetArtifact(int serialId, IPlayer? fallbackPlayer = null)
    {
        if ((players.LocalPlayer ?? fallbackPlayer)?.data is not { } data) return null;
        if (data.artifacts.TryGetValue(serialId, out var artifact) || data.EnemyArtifacts.TryGetValue(serialId, out artifact)) return artifact;
        VududuzLogger.LogError($"Unable to find artifact with serialId {serialId}");
        return null;
    }

    public ArtifactInstanceData? GetEquippedArtifact(ICharacter character, ArtifactType artifactType)
    {
        foreach (var serialId in character.EquippedArtifacts)
            if (GetArtifact(serialId) is { } artifact && artifact.artifactType == artifactType) return artifact;
        return null;
    }

    /// <summary>
    /// Appends to the list without clearing it, and leaves out ids that can't be resolved.
    /// </summary>
    public void PopulateEquippedArtifacts(ICharacter character, List<ArtifactInstanceData> equippedArtifacts)
    {
        foreach (var serialId in character.EquippedArtifacts)
            if (GetArtifact(serialId) is { } artifact) equippedArtifacts.Add(artifact);
    }

    /// <summary>
    /// Lists the types that could fill an empty slot right now: at least one unworn artifact in the
    /// storage, and none of that type on the character. Two spare weapons for a hero without a
    /// weapon give Weapon once. Accessories are left out.
    /// </summary>
    public void PopulateAvailableAndEquippableArtifactSlots(ICharacter character, List<ArtifactType> resultBuffer)
    {
        resultBuffer.Clear();
        resultBuffer.AddRange(Data.artifacts.Values
            .Where(artifact => artifact.characterSerialId == 0 && artifact.artifactType.IsOfSetType(ArtifactSetType.Artifacts))
            .Select(artifact => artifact.artifactType).Distinct().Where(type => GetEquippedArtifact(character, type) == null));
    }

    /// <summary>
    /// Never replaces an artifact: the caller must unequip the old one of the same type first,
    /// otherwise nothing changes except the log. Enemies' artifacts don't come from the storage, so
    /// they skip the count, missions and signal.
    /// </summary>
    public void EquipArtifact(ICharacter character, ArtifactInstanceData artifact, bool isEnemyCharacter = false)
    {
        if (GetEquippedArtifact(character, artifact.artifactType) is { } equipped)
        {
            VududuzLogger.LogReportedError(
                $"Trying to equip artifact ({artifact.serialId}) to character ({character.SerialId}) but character already has artifact "
                + $"({equipped.serialId}) of type {artifact.artifactType}. Skipping");
            return;
        }
        // Must be read before characterSerialId is set. If this read is the one that counts, with
        // 5 in the storage, a later read would already see 4, and subtracting 1 would leave 3.
        var count = isEnemyCharacter ? 0 : UnequippedArtifactsCount;
        (character.Data.equippedArtifacts ??= []).Add(artifact.serialId);
        artifact.characterSerialId = character.SerialId;
        if (!isEnemyCharacter)
        {
            ChangeCount(count - 1);
            missions.NotifyQueryMissions();
            Announce(new CharacterEquipmentChangedSignal(character));
        }
        saves.Save();
    }

    public void UnEquipArtifact(ICharacter? character, ArtifactInstanceData artifact)
    {
        var count = UnequippedArtifactsCount;
        // Both branches run before characterSerialId is reset, since the mismatch report includes
        // its old value.
        if (character != null) character.Data.equippedArtifacts?.Remove(artifact.serialId);
        else HandleMismatchedArtifactRemoval(artifact);
        artifact.characterSerialId = 0;
        ChangeCount(count + 1);
        missions.NotifyQueryMissions();
        Announce(new ArtifactRemovedSignal());
        if (character != null) Announce(new CharacterEquipmentChangedSignal(character));
        saves.Save();
    }

    /// <summary>
    /// Merges the count events of several changes into one, which carries the count from before the
    /// first change. If the count ends where it began, there is no event.
    /// </summary>
    public void BatchChanges(Action change)
    {
        var before = UnequippedArtifactsCount;
        isChangingTogether = true;
        // If the change throws, the flag is still cleared, so later events aren't silenced. The
        // exception goes on to the caller and the merged event is skipped.
        try { change(); }
        finally { isChangingTogether = false; }
        if (unequippedCount != before) SafeInvoker.Run(() => OnUnequippedArtifactsCountChanged?.Invoke(before));
    }

    /// <summary>
    /// Takes the artifact over as a new, unworn one: any id it already has is replaced. Only if the
    /// inventory holds this very artifact under its id is the grant skipped, since a second id
    /// would list it twice.
    /// </summary>
    public void AddArtifactToPlayer(ArtifactInstanceData artifact, GameSource source)
    {
        if (Data.artifacts.GetValueOrDefault(artifact.serialId) == artifact)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"AddArtifactToPlayer: artifact {artifact.serialId} is already in the inventory, skipping the duplicate grant (source: {source.source})",
                "PlayerArtifactsManager.AddArtifactToPlayer.AlreadyOwned");
            return;
        }
        var count = UnequippedArtifactsCount;
        (artifact.serialId, artifact.characterSerialId) = (GetNextArtifactSerialId(), 0);
        artifact.WasGiven = true;
        Data.artifacts[artifact.serialId] = artifact;
        ChangeCount(count + 1);
        Announce(new ArtifactListChangedSignal(isAdded: true, artifact, source));
        analytics.ReportArtifactEarned(artifact, source.source, source.details);
    }

    /// <summary>
    /// Returns false if the player didn't own the artifact. Without shouldFireSignal only the list
    /// signal is omitted; unequipping still sends its own signals.
    /// </summary>
    public bool DeletePlayerArtifact(ArtifactInstanceData artifact, bool shouldFireSignal)
    {
        var isDeleted = false;
        // Deleting a worn artifact first adds it to the storage and then removes it, for example
        // 10, 11, 10. The batch keeps listeners from seeing this detour.
        BatchChanges(() =>
        {
            if (artifact.characterSerialId != 0) UnEquipArtifact(players.Player.GetCharacterBySerialId(artifact.characterSerialId), artifact);
            // Read after unequipping, which has just raised the count.
            var count = UnequippedArtifactsCount;
            isDeleted = Data.artifacts.Remove(artifact.serialId);
            if (isDeleted) ChangeCount(count - 1);
        });
        if (isDeleted && shouldFireSignal) Announce(new ArtifactListChangedSignal(isAdded: false, artifact));
        return isDeleted;
    }

    public bool DeletePlayerArtifact(int serialId)
    {
        if (GetArtifact(serialId) is { } artifact) return DeletePlayerArtifact(artifact, shouldFireSignal: true);
        VududuzLogger.LogReportedError($"Trying to delete artifact with serialId {serialId} but it does not exist");
        return false;
    }

    /// <summary>
    /// Sends one list signal for the whole group, with the last deleted artifact, and none if
    /// nothing was deleted. Returns how many were really removed.
    /// </summary>
    public int DeletePlayerArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts)
    {
        // ToList runs each deletion exactly once, here. A lazy query would delete again whenever
        // it is enumerated.
        var deleted = artifacts.Where(artifact => DeletePlayerArtifact(artifact, shouldFireSignal: false)).ToList();
        if (deleted is [.., var last]) Announce(new ArtifactListChangedSignal(isAdded: false, last));
        return deleted.Count;
    }

    /// <summary>
    /// Starts at 1 even if the saved counter is 0 or negative: 0 gives id 1 and stores 2. Enemies'
    /// shared artifacts have negative ids, so the two can't collide.
    /// </summary>
    int GetNextArtifactSerialId()
    {
        var id = Math.Max(1, Data.nextArtifactSerialId);
        Data.nextArtifactSerialId = id + 1;
        return id;
    }

    /// <summary>
    /// Expects the full new count, not a difference. The caller must have read
    /// UnequippedArtifactsCount before, so that the field belongs to the current player.
    /// </summary>
    void ChangeCount(int count)
    {
        var before = unequippedCount;
        unequippedCount = count;
        if (!isChangingTogether) SafeInvoker.Run(() => OnUnequippedArtifactsCountChanged?.Invoke(before));
    }

    /// Fires a signal. Exceptions of listeners are only reported, since the gold of a sale is added afterwards.
    void Announce<T>(T signal) => SafeInvoker.Run(() => signals.TryFire(signal));

    /// Removes the artifact from all heroes who wear it, if the caller hasn't said which one does, and reports this mistake.
    void HandleMismatchedArtifactRemoval(ArtifactInstanceData artifact)
    {
        // The list is fixed before the removal. A lazy filter would run again for the report below
        // and find no wearers any more.
        var heroes = players.Player.AllCharacters.Where(hero => hero.EquippedArtifacts.Contains(artifact.serialId)).ToList();
        foreach (var hero in heroes) hero.Data.equippedArtifacts?.Remove(artifact.serialId);
        const string TROUBLE = "HandleMismatchedArtifactRemoval: Trying to unequip an artifact from a character but no character was provided";
        BugsnagWrapper.Breadcrumb($"{TROUBLE}.", metadata: new Dictionary<string, object?>
        {
            ["artifactSerialId"] = artifact.serialId,
            ["artifactSetName"] = artifactData.GetSetData(artifact.artifactSetId)?.Name ?? "Unknown",
            ["artifactType"] = $"{artifact.artifactType}",
            ["artifact.characterSerialId"] = artifact.characterSerialId,
            ["equippingHeroes"] = $"[{string.Join(", ", heroes.Select(hero => $"{hero.SerialId} ({hero.DisplayName})"))}]",
        });
        // The key contains the artifact's id, so each artifact is reported separately.
        VududuzLogger.LogReportedErrorOnce($"{TROUBLE}, see breadcrumbs", $"PlayerArtifactsManager.UnEquipArtifact.{artifact.serialId}");
    }
}
