using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Game.StaticData.Tables;

namespace Game.Stages;

/// Base class for battles against the computer whose enemies are defined in the content.
public abstract class BasePVEBattleStageData : BaseBattleStageData
{
    /// The dialogs that are shown in each wave of the battle.
    public IReadOnlyList<BattleMapDialogsData> DialogsPerWave { get; init; } = [];
    public PerDifficultyData<StageRewardsConfiguration> PerDifficultyRewardsConfiguration { get; init; } = new();

    /// The id of the hero who joins the player after his first victory in this stage. 0 if none.
    public int RecruitCharacterId { get; init; }
    public bool HasRecruit => RecruitCharacterId > 0;

    public abstract StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty);

    public override bool IsXpGiven(SagaDifficulty difficulty) => PerDifficultyRewardsConfiguration[difficulty] is { XpReward: > 0 };

    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        EnemyDefinition(sagaDifficulty).ToWaves(characterFactory);

    public CharacterBaseData? GetBossData(SagaDifficulty difficulty) => EnemyDefinition(difficulty).Waves
        .SelectMany(wave => wave.EnemyIds)
        .Select(DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById)
        .FirstOrDefault(enemy => enemy is { IsSupported: true, type: CharacterTypes.CharacterTypeBoss });

    /// Fills the list with the most powerful enemies of the last wave, for previews.
    public void GetLastWaveEnemies(List<ICharacter> enemies, int maxCount, SagaDifficulty difficulty, ICharacterFactory characterFactory)
    {
        enemies.Clear();
        if (EnemyWaves(difficulty, characterFactory, forDisplay: true) is not [.., var last]) return;
        enemies.AddRange(last.OrderByDescending(enemy => enemy.BaseData.Rarity.RarityIndex()).ThenByDescending(enemy => enemy.Power).Take(maxCount));
    }

    protected static IReadOnlyList<IReadOnlyList<ICharacter>>? Extras(
        StageEnemyDefinitions? definitions, ICharacterFactory characterFactory, bool shouldModifyLevel = true, IReadOnlyList<float>? multipliers = null) =>
        definitions is { Waves.Count: > 0 } ? definitions.ToWaves(characterFactory, null, shouldModifyLevel, multipliers) : null;
}
