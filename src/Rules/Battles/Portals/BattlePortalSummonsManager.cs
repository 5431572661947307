/*
 * Compares the planned arrivals with the characters who really came, which AddSpawnedCharacter
 * records by turn. Whether a wave has started or is cleared follows from these records, not from
 * the plan.
 */
using Game.Characters;
using Game.Stages;

namespace Game.Battles.Portals;

public sealed class BattlePortalSummonsManager(IReadOnlyList<PortalSpawnInfo> plan) : IBattlePortalSummonsManager
{
    readonly Dictionary<int, List<ICharacter>> spawnedEnemies = [];
    readonly HashSet<int> startedWaves = [];

    public IReadOnlyList<PortalSpawnInfo> GetSpawnInfo(int turn) => [.. plan.Where(spawn => spawn.Turn == turn)];
    public bool DidFinishSpawning(int turn) => plan.All(spawn => spawn.Turn <= turn);
    /// <summary>
    /// Entries of the current turn count only until the first character is recorded for it.
    /// </summary>
    public bool HasUpcomingSpawns(int turn) => plan.Any(spawn => spawn.Turn > turn || spawn.Turn == turn && !DidSpawnCharactersOnTurn(turn));

    public void AddSpawnedCharacter(int turn, ICharacter character)
    {
        if (!spawnedEnemies.TryGetValue(turn, out var wave)) spawnedEnemies[turn] = wave = [];
        wave.Add(character);
    }

    public bool DidSpawnCharactersOnTurn(int turn) => spawnedEnemies.ContainsKey(turn);
    /// <summary>
    /// A turn without arrivals isn't marked, so a later call can still succeed.
    /// </summary>
    public bool TryConsumeWaveStart(int turn) => DidSpawnCharactersOnTurn(turn) && startedWaves.Add(turn);

    public bool DidClearEnemiesOfTurn(int turnIndex) => spawnedEnemies.TryGetValue(turnIndex, out var wave) && !wave.Exists(enemy => enemy.IsAlive);
    public HashSet<int> GetClearedWaves() => [.. spawnedEnemies.Keys.Where(DidClearEnemiesOfTurn)];
    /// <summary>
    /// Divides by all planned arrivals: with 10 planned, 4 arrived and 3 of them dead, it's 0.3.
    /// </summary>
    public float GetEnemiesKilledRatio()
        => plan.Count == 0 ? 1 : (float)spawnedEnemies.Values.SelectMany(wave => wave).Count(enemy => !enemy.IsAlive) / plan.Count;
}
