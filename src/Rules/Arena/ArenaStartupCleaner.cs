/*
 * Tidies the artifacts of saved arena opponents once the local player is ready. In each saved
 * cycle it strips the older opponents and removes ids without a valid artifact from the newest
 * ones. It then gathers the ids that are still worn and deletes the other enemy artifacts. The
 * stripping must come first, or the artifacts of old opponents would still count as worn.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Wiring;

namespace Game.Arena;

/// Once at each start: takes from the enemies' artifacts what no opponent wears any more.
public sealed class ArenaStartupCleaner(ILocalPlayerProvider localPlayerProvider, IEnemiesArtifactsManager enemiesArtifactsManager) : IInitializable
{
    public void Initialize() => localPlayerProvider.RunWhenLocalPlayerReady(PerformCleanup);

    public void PerformCleanup(IPlayer player)
    {
        IArenaSaveData[] arenas = [player.data.ruzOriSaveData, player.data.TowersArenaSaveData];
        foreach (var (_, cycle) in arenas.SelectMany(arena => arena.Cycles))
        {
            // The last numbers are the newest opponents.
            var battles = cycle.Battles.OrderByDescending(battle => battle.battleId).ToList();
            foreach (var past in battles.Skip(ArenaMode.POTENTIAL_BATTLES_COUNT).SelectMany(battle => battle.Defenders)) Undress(past);
            foreach (var battle in battles.Take(ArenaMode.POTENTIAL_BATTLES_COUNT)) DropLostPieces(battle);
        }

        var raiders = (player.data.EmpireData.TowerAttacks.State.activeEnemyParty ?? []).Select(raider => raider.characterData).OfType<CharacterData>();
        // The party attacking a tower is included because its artifacts would otherwise be deleted
        // below as unworn.
        var worn = arenas.SelectMany(arena => arena.Cycles).SelectMany(cycle => cycle.Record.Battles).SelectMany(battle => battle.Defenders).Concat(raiders)
            .SelectMany(character => character.equippedArtifacts ?? []).ToHashSet();
        // The ids are copied to a list first, so that deleting artifacts can't disturb the
        // enumeration.
        foreach (var serialId in player.data.EnemyArtifacts.Keys.Where(id => !worn.Contains(id)).ToList()) enemiesArtifactsManager.DeleteEnemyArtifact(serialId);
    }

    void Undress(CharacterData hero)
    {
        foreach (var serialId in hero.equippedArtifacts ?? []) enemiesArtifactsManager.DeleteEnemyArtifact(serialId);
        hero.equippedArtifacts?.Clear();
    }

    void DropLostPieces(IArenaBattleRecord battle)
    {
        // RemoveAll returns how many ids it removed, so the sum cleans and counts in one pass. A
        // hero without a list adds 0.
        var lost = battle.Defenders.Sum(hero => hero.equippedArtifacts?.RemoveAll(id => !enemiesArtifactsManager.IsValidEnemyArtifactId(id)) ?? 0);
        if (lost > 0) BugsnagWrapper.Breadcrumb($"Unequipped {lost} stale artifacts in battle with id: {battle.battleId}");
    }
}
