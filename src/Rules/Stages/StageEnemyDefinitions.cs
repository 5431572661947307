using Game.Characters;
using Game.Characters.Growth;
using Game.Players;
using Game.Wording;

namespace Game.Stages;

/// The enemies of a stage: their common level, rank and ascension level, and the composition of the waves.
public sealed record StageEnemyDefinitions(int Level, int Rank, int Ascend, IReadOnlyList<BattleStageWave> Waves)
{
    /// The usual factors for the enemies' level in the waves of a stage. The first waves are weaker; the last factor also applies to all further waves.
    public static readonly IReadOnlyList<float> DEFAULT_WAVE_LEVEL_MULTIPLIERS = [.7f, .85f, 1];

    static readonly IReadOnlyList<float> PORTAL_ENEMIES_WAVE_LEVEL_MULTIPLIES = [1];

    public int DetermineLevelForEnemyWave(int waveIndex, IReadOnlyList<float>? explicitWaveLevelMultipliers = null)
    {
        var multipliers = explicitWaveLevelMultipliers is [_, ..] ? explicitWaveLevelMultipliers : DEFAULT_WAVE_LEVEL_MULTIPLIERS;
        var level = (int)Math.Round((double)(multipliers[Math.Min(waveIndex, multipliers.Count - 1)] * Level));
        return Math.Min(Math.Max(CharacterProgressionConfig.GetRankConfig(Rank, isDragon: false).BaseLevel, level), GameConsts.Characters.CONFIG_MAX_LEVEL);
    }

    public IReadOnlyList<IReadOnlyList<ICharacter>> ToWaves(
        ICharacterFactory characterFactory, IPlayer? player = null, bool shouldModifyLevel = true, IReadOnlyList<float>? explicitWaveLevelMultipliers = null)
    {
        return [.. Waves.Select(ToWave)];

        IReadOnlyList<ICharacter> ToWave(BattleStageWave wave, int index)
        {
            var level = shouldModifyLevel ? DetermineLevelForEnemyWave(index, explicitWaveLevelMultipliers) : Level;
            return [.. wave.EnemyIds.Select(id => characterFactory.CreateCharacter(id, level, player, Rank, Ascend, shouldCacheStats: false))];
        }
    }

    /// The enemies of all waves in one list.
    public IReadOnlyList<ICharacter> AllEnemies(
        ICharacterFactory characterFactory, IPlayer? player = null, bool shouldModifyLevel = true, IReadOnlyList<float>? explicitWaveLevelMultipliers = null) =>
        [.. ToWaves(characterFactory, player, shouldModifyLevel, explicitWaveLevelMultipliers).SelectMany(wave => wave)];

    /// Fills the list with the enemies that come out of a portal, each with its turn. If there are more waves than turns, the last ones all come in the last
    /// turn.
    public void ToPortalSpawnInfo(IReadOnlyList<PortalWaveConfig> turnsToSummon, List<PortalSpawnInfo> resultBuffer)
    {
        resultBuffer.Clear();
        for (var i = 0; i < Waves.Count; i++)
        {
            var turn = turnsToSummon[Math.Min(i, turnsToSummon.Count - 1)].TurnIndex;
            var level = DetermineLevelForEnemyWave(i, PORTAL_ENEMIES_WAVE_LEVEL_MULTIPLIES);
            resultBuffer.AddRange(Waves[i].EnemyIds.Select(id => new PortalSpawnInfo(turn, id, level, Rank, Ascend)));
        }
    }
}
