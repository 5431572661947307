/*
 * Goes through the saved opponents of both arenas once the local player is ready. In each cycle,
 * PerformCleanup strips the heroes of older battles, then DropLostPieces removes ids that are no
 * longer valid from the newest ones. Only then does it gather the ids still worn and delete the
 * other stored artifacts, so the order of these steps matters.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Wiring;

namespace Game.Arena;

/// Removes stored artifacts that no opponent wears any more. Runs at each start.
public sealed class UnusedEnemyArtifactCleaner(ILocalPlayerProvider localPlayerProvider, IEnemiesArtifactsManager enemiesArtifactsManager) : IInitializable
{
    public void Initialize() => localPlayerProvider.RunWhenLocalPlayerReady(PerformCleanup);

    public void PerformCleanup(IPlayer player)
    {
        IArenaSaveData[] arenas = [player.data.ruzOriSaveData, player.data.TowersArenaSaveData];
        // Pairs each arena with its log prefix by position. Zip stops at the shorter array, so a
        // further arena needs a prefix too, or it is skipped.
        foreach (var (arena, source) in arenas.Zip((string[])["", "<<TowersArena>> "]))
            foreach (var (_, cycle) in arena.Cycles)
            {
                // The highest ids belong to the newest opponents.
                var battles = cycle.Battles.OrderBy(battle => battle.battleId).ToList();
                // SkipLast spares the newest battles and yields nothing if there are no more than
                // the limit. With a limit of 3, ids 1 to 5 would lose the artifacts of 1 and 2.
                foreach (var past in battles.SkipLast(ArenaRules.POTENTIAL_BATTLES_COUNT).SelectMany(battle => battle.Defenders)) RemoveArtifacts(past);
                DropLostPieces(battles, source);
            }

        // The party attacking the player's towers wears stored artifacts too; without it, the loop
        // below would delete them.
        var raiders = (player.data.EmpireData.TowerAttacks.State.activeEnemyParty ?? []).Select(raider => raider.characterData).OfType<CharacterData>();
        var equippedIds = arenas.SelectMany(arena => arena.Cycles).SelectMany(cycle => cycle.Record.Battles).SelectMany(battle => battle.Defenders)
            .Concat(raiders)
            .SelectMany(character => character.equippedArtifacts ?? []).ToHashSet();
        // ToList copies the ids first, so that deleting artifacts can't disturb the enumeration of
        // the keys.
        foreach (var serialId in player.data.EnemyArtifacts.Keys.Where(id => !equippedIds.Contains(id)).ToList())
            enemiesArtifactsManager.DeleteEnemyArtifact(serialId);
    }

    /// <summary>
    /// Also empties the hero's own list, so that the save doesn't refer to deleted artifacts.
    /// </summary>
    void RemoveArtifacts(CharacterData hero)
    {
        foreach (var serialId in hero.equippedArtifacts ?? []) enemiesArtifactsManager.DeleteEnemyArtifact(serialId);
        hero.equippedArtifacts?.Clear();
    }

    void DropLostPieces(List<IArenaOpponentRecord> battles, string source)
    {
        // RemoveAll changes the heroes while it counts, so both ToList calls are needed to run it
        // once. Evaluated again, the query would find nothing left and report 0.
        var lost = battles.TakeLast(ArenaRules.POTENTIAL_BATTLES_COUNT)
            .Select(battle => (battle.battleId, Pieces: battle.Defenders
                .Select(hero => hero.equippedArtifacts?.RemoveAll(id => !enemiesArtifactsManager.IsValidEnemyArtifactId(id)) ?? 0).ToList()))
            .Where(battle => battle.Pieces.Sum() > 0).ToList();
        if (lost.Count == 0) return;
        BugsnagWrapper.Breadcrumb($"{source}Total battle ids count: {battles.Count} max battleId: {battles[^1].battleId} min battleId: {battles[0].battleId}");
        // Pieces holds one count per hero: 2, 0 and 1 are reported as 3 artifacts from 2
        // characters.
        foreach (var (id, pieces) in lost) BugsnagWrapper.Breadcrumb(
            $"{source}Unequipped {pieces.Sum()} artifacts from {pieces.Count(count => count > 0)} characters in battle with id: {id}");
        BugsnagWrapper.Breadcrumb($"{source}Unexpected stale artifact found in latest potential battles. See breadcrumbs.");
    }
}
