using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Stages;

namespace Game.Campaign.Episodes;

/// Determines the enemies of a stage: their types, waves and strength.
public sealed class StageEnemiesBuilder(EpisodeConfig episode, int stage,
    IReadOnlyDictionary<string, CharacterBaseData> characters, IReadOnlyDictionary<string, BattleMapData> maps)
{
    const int SMALLEST_WAVE = 2;

    /// The waves of stages that don't define any.
    static readonly EnemyGroup[][] defaultWaves =
    [
        [new("front", 2), new("back", 1)],
        [new("front", 2), new("back", 2)],
        [new("front", 3), new("back", 2)],
    ];

    IReadOnlyList<IReadOnlyList<EnemyGroup>> PlannedWaves => episode.PlanOf(stage).Waves ?? defaultWaves;

    /// The enemy groups of each wave. On Normal, those that the content defines, which introduce one kind of enemy after another. On higher difficulties all
    /// kinds are mixed from the first stage on, except in boss stages.
    IEnumerable<IReadOnlyList<EnemyGroup>> GroupsOn(SagaDifficulty difficulty) =>
        difficulty == SagaDifficulty.Normal || HasBoss ? PlannedWaves : defaultWaves.TakeLast(PlannedWaves.Count);

    public bool HasBoss => PlannedWaves.Any(wave => wave.Any(group => group.Who == "boss"));

    public IEnumerable<string> UnknownNames => PlannedWaves.SelectMany(wave => wave).Select(group => group.Who).Where(who => RowOf(who).Count == 0);

    /// The enemies of the stage. `correction` changes their number and level to balance the stage. Additional enemies are only added while the map has free
    /// start positions.
    public StageEnemyDefinitions Define(SagaDifficulty difficulty, StageBalanceOffset correction)
    {
        var strength = new StageBalance(episode.Episode, stage, difficulty);
        List<CharacterBaseData>[] waves = [.. GroupsOn(difficulty).Select(wave => wave.SelectMany(Members).ToList())];
        for (var i = 0; i < correction.Enemies; i++) Reinforce(waves, difficulty);
        for (var i = 0; i > correction.Enemies; i--) RemoveEnemy(waves);

        var level = Math.Clamp(strength.Level + correction.Levels, 1, CharacterGrowthTables.HIGHEST_ENEMY_LEVEL);
        return new(level, CharacterGrowthTables.RankForLevel(level), StageBalance.AscensionAt(level),
            [.. waves.Select(wave => new BattleStageWave([.. wave.Select(enemy => enemy.id)]))]);
    }

    /// Adds an enemy, so that each wave stays one larger than the one before. On Normal, only of a kind that the wave already has, so that new kinds still
    /// appear one after another.
    void Reinforce(List<CharacterBaseData>[] waves, SagaDifficulty difficulty)
    {
        var mapWaves = maps.GetValueOrDefault(episode.MapOf(stage))?.Waves ?? [];
        var wave = waves.Zip(mapWaves).Where(pair => pair.First.Count(enemy => !enemy.IsBigCharacter) < pair.Second.enemiesStartingPositions.Count)
            .Select(pair => pair.First).Reverse().MinBy(wave => wave.Count - Array.IndexOf(waves, wave));
        CharacterBaseData[] reserve = [.. difficulty == SagaDifficulty.Normal ? wave?.Where(IsRankAndFile) ?? [] : episode.Front.Concat(episode.Back)];
        if (reserve.Length > 0) wave?.Add(reserve.Skip(stage % reserve.Length).Concat(reserve).MinBy(enemy => wave.Count(enemy.Equals))!);
    }

    /// Makes a stage easier by removing an enemy from its largest wave, one of the kind that the wave has most of. Bosses are never removed.
    static void RemoveEnemy(List<CharacterBaseData>[] waves)
    {
        if (waves.MaxBy(wave => wave.Count) is { Count: > SMALLEST_WAVE } wave
            && wave.Where(IsRankAndFile).MaxBy(enemy => wave.Count(enemy.Equals)) is { } spare)
            wave.Remove(spare);
    }

    static bool IsRankAndFile(CharacterBaseData enemy) => enemy.type != CharacterTypes.CharacterTypeBoss;

    /// The members of a group. Each stage starts at another position of the enemy list, so that not always the same enemies appear.
    IEnumerable<CharacterBaseData> Members(EnemyGroup group) =>
        RowOf(group.Who) is [_, ..] row ? Enumerable.Range(stage, group.Count).Select(index => row[index % row.Count]) : [];

    IReadOnlyList<CharacterBaseData> RowOf(string who) => who switch
    {
        "front" => episode.Front,
        "back" => episode.Back,
        "boss" => [episode.Boss],
        _ => characters.TryGetValue(who, out var somebody) ? [somebody] : [],
    };
}
