using Game.Battles.States;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    readonly Dictionary<int, Statistics> statsPerWave = [];

    public IEnumerable<Statistics> StatsOfWaves => statsPerWave.Values;

    public float DamageDealt => statsPerWave.Values.Sum(stats => stats.DamageDealt);
    public float DamageTaken => statsPerWave.Values.Sum(stats => stats.DamageTaken);
    public float HealthHealed => statsPerWave.Values.Sum(stats => stats.HealthHealed);
    public float HealthGiven => statsPerWave.Values.Sum(stats => stats.HealthGiven);

    public Statistics GetOrCreateStatsForWave(IBattleState battleState)
    {
        if (!statsPerWave.TryGetValue(battleState.Wave, out var stats))
            statsPerWave[battleState.Wave] = stats = new() { IsSpawnedCharacter = battleState.GetSpawnParent(character) != null || battleState.IsExtraCharacter(character) };
        return stats;
    }
}
