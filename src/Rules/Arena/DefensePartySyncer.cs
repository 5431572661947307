/*
 * Keeps the server's copy of the player's defense parties up to date. Signals about equipment,
 * glyphs and towers lead to MarkDirty, which notes in the save that a party must be sent; Flush
 * uploads it, and Clear removes the note after success. Because the note is saved first, a failed
 * upload is tried again at a later FlushAll, which runs at the start, when a hero's card closes
 * and when the connection changes. A defense is identified by ARENA or by the number of the
 * tower's hero class.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.Empire;
using Game.Empire.Raids;
using Game.Empire.Structures;
using Game.Heroes.Card;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena;

/// Uploads the defense parties of arena and towers after changes, since other players fight against them. The save stores which ones are still to be sent.
public sealed class DefensePartySyncer(
    MainArenaRules arena, ITowersArenaManager raids, ILocalPlayerProvider players, StructureManagerDependencies structureDependencies,
    IPlayerArtifactsManager artifacts, IUnlockConditionsManager unlocks, IInternetConnectionManager connection, IProjectContextSignalBus signals,
    ISaveGameService saves, ITimeProvider clock) : SignalListenerBase
{
    /// <summary>
    /// ARENA is used as a key beside the numbers of the hero classes, so it must differ from all of
    /// them.
    /// </summary>
    const int ARENA = -1, MAX_FLUSH_ATTEMPTS = 3;

    /// <summary>
    /// The defenses with a running upload, so that each has at most one at a time.
    /// </summary>
    readonly HashSet<int> inFlight = [];
    /// <summary>
    /// Counts the changes of each defense. Flush only compares two readings to see whether the
    /// party changed during an upload, so the counts needn't be reset or saved.
    /// </summary>
    readonly Dictionary<int, int> changes = [];

    PlayerData? Data => players.LocalPlayer?.data;

    public override void Initialize()
    {
        // Only marks the defense. The upload normally waits until the hero's card is closed, so
        // that several changes are sent together.
        listening.To<CharacterEquipmentChangedSignal>(signals, signal => Mark(signal.Character));
        listening.To<GlyphEnchantSignal>(signals, signal =>
        {
            if (signal.result != GlyphEnchantResult.NoChange && artifacts.GetArtifact(signal.artifactSerialId) is { IsEquipped: true } artifact)
                Mark(players.LocalPlayer?.GetCharacterBySerialId(artifact.characterSerialId));
        });
        listening.To<CharacterCardClosedSignal>(signals, _ => FlushAll());
        listening.To<EmpireStructureAssignmentsChangedSignal>(signals, signal => FlushTower(signal.StructureId));
        listening.To<EmpireStructureUpgradedSignal>(signals, signal => FlushTower(signal.StructureManager.StructureId));
        listening.To<FeatureUnlockedSignal>(signals, signal =>
        {
            if (signal.Feature == UnlockItemType.TowersArena) Begin();
        });
        listening.To(() => connection.OnInternetConnectionChanged += FlushAll, () => connection.OnInternetConnectionChanged -= FlushAll);
        players.RunWhenLocalPlayerReady(_ => Begin());
    }

    /// When the raids arena is unlocked, in which players attack each other's towers, marks the defense parties of all towers for uploading, since towers may
    /// have been built before.
    void Begin()
    {
        if (Data?.TowersArenaSaveData is { hasSeededInitialDefenseParties: false } save && unlocks.IsUnlocked(UnlockItemType.TowersArena))
        {
            using var _ = saves.BeginTransaction();
            foreach (var tower in structureDependencies.configProvider.GetStructureInstances(EmpireStructureType.DefenseTower))
                if (tower.StructureClass is { } characterClass) MarkDirty((int)characterClass);
            // Set after the towers are marked, because this block is skipped once it is true.
            save.hasSeededInitialDefenseParties = true;
        }
        FlushAll();
    }

    void Mark(ICharacter? character)
    {
        if (character == null) return;
        // A hero of the arena party marks only the arena; his assigned structure matters only if
        // this test fails.
        if (character.Status == CharacterWorldStatus.RuzOriArena && unlocks.IsUnlocked(UnlockItemType.RuzOriArena)) MarkDirty(ARENA);
        else if (TowerAt(character.Data.assignedStructureId) is { } characterClass) MarkDirty((int)characterClass);
    }

    void FlushTower(string? structureId)
    {
        if (TowerAt(structureId) is not { } characterClass) return;
        MarkDirty((int)characterClass);
        Flush((int)characterClass).Forget();
    }

    /// <summary>
    /// Null unless the id belongs to a defense tower with a hero class and the raids arena is
    /// unlocked. The callers then do nothing.
    /// </summary>
    CharacterClasses? TowerAt(string? structureId) => !string.IsNullOrEmpty(structureId) && unlocks.IsUnlocked(UnlockItemType.TowersArena)
        && structureDependencies.configProvider.GetStructureInstance(structureId) is { Type: EmpireStructureType.DefenseTower } tower
            ? tower.StructureClass : null;

    void MarkDirty(int defense)
    {
        if (Data is not { } data) return;
        changes[defense] = changes.GetValueOrDefault(defense) + 1;
        if (defense == ARENA) data.ruzOriSaveData.pendingDefensePartyUpload = true;
        else
        {
            data.TowersArenaSaveData.pendingDefensePartyUploads.Add(defense);
            data.TowersArenaSaveData.pendingUploadTimestamps[defense] = clock.Now.toTimestamp();
        }
        saves.Save();
    }

    void FlushAll()
    {
        if (Data is not { } data) return;
        if (data.ruzOriSaveData.pendingDefensePartyUpload && unlocks.IsUnlocked(UnlockItemType.RuzOriArena)) Flush(ARENA).Forget();
        // Loops over a copy, because a Flush that completes without waiting removes its tower from
        // the same collection through Clear.
        if (unlocks.IsUnlocked(UnlockItemType.TowersArena))
            foreach (var tower in data.TowersArenaSaveData.pendingDefensePartyUploads.ToList()) Flush(tower).Forget();
    }

    /// Uploads the party that defends the player in the arena, or in the tower for the hero class with the number `defense`. If the party changes meanwhile,
    /// it is uploaded again. Without a connection, it is uploaded later.
    async Task Flush(int defense)
    {
        // The connection is tested first, since an offline call must not enter the defense in
        // inFlight: this return lies before the try, so nothing would remove it. A call during a
        // running upload may return as well, because the loop below notices the raised count.
        if (!connection.IsConnectedToInternet || !inFlight.Add(defense)) return;
        try
        {
            for (var attempt = 0; attempt < MAX_FLUSH_ATTEMPTS; attempt++)
            {
                var before = changes.GetValueOrDefault(defense);
                if (!await Upload(defense)) return;
                // If the count rose from 2 to 3 during the upload, the server has an outdated
                // party, so it is sent again. If this still happens at the last attempt, the
                // defense stays marked.
                if (before != changes.GetValueOrDefault(defense)) continue;
                Clear(defense);
                return;
            }
        }
        catch (Exception e) { VududuzLogger.LogWarning($"Failed to send the defense {defense}: {e.Message}"); }
        finally { inFlight.Remove(defense); }
    }

    /// <summary>
    /// A tower that isn't built has nothing to upload. False makes Flush stop without clearing the
    /// mark.
    /// </summary>
    Task<bool> Upload(int defense) =>
        defense == ARENA ? arena.Stats.ForceResyncDefenseParty()
        : structureDependencies.TowerOf((CharacterClasses)defense) is { Level: > 0 } tower
            ? raids.SetDefenseParty((CharacterClasses)defense, tower.Level, tower.AssignedTeam, tower.AssignedDragon)
            : Task.FromResult(false);

    void Clear(int defense)
    {
        if (Data is not { } data) return;
        if (defense == ARENA) data.ruzOriSaveData.pendingDefensePartyUpload = false;
        data.TowersArenaSaveData.pendingDefensePartyUploads.Remove(defense);
        data.TowersArenaSaveData.pendingUploadTimestamps.Remove(defense);
        saves.Save();
    }
}
