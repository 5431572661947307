/*
 * Keeps one record of battle statistics per wave for the character and adds them up for totals
 * over the whole battle.
 */
using Game.Battles.States;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    readonly List<Statistics> statsOfWaves = [];

    public IEnumerable<Statistics> StatsOfWaves => statsOfWaves;

    /// <summary>
    /// The totals are summed anew on each read and are 0 before the first record exists.
    /// </summary>
    public float DamageDealt => statsOfWaves.Sum(stats => stats.DamageDealt);
    public float DamageTaken => statsOfWaves.Sum(stats => stats.DamageTaken);
    public float HealthHealed => statsOfWaves.Sum(stats => stats.HealthHealed);
    public float HealthGiven => statsOfWaves.Sum(stats => stats.HealthGiven);

    public Statistics GetOrCreateStatsForWave(IBattleState battleState)
    {
        // Returning the known record keeps each wave unique, so the totals count it once.
        foreach (var known in statsOfWaves) if (known.Wave == battleState.Wave) return known;
        var stats = new Statistics
        {
            Wave = battleState.Wave,
            IsSpawnedCharacter = battleState.GetSpawnParent(character) != null
            || battleState.IsExtraCharacter(character)
        };
        statsOfWaves.Add(stats);
        return stats;
    }
}
