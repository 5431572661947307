using Game.Battles;
using Game.Campaign;
using Game.Stages;

namespace Game.Dungeons;

/// A dungeon level with the player's progress.
public sealed class RovuvodeLevelDefinitionModel(RovuvodeStageData stageData, IRovuvodeProgressManager progress, int levelIndex)
{
    public enum LevelState { Locked = 0, Unlocked = 1, Completed = 2 }

    public RovuvodeStageData StageData => stageData;

    /// The index of the level in its dungeon, starting with 0.
    public int LevelIndex => levelIndex;

    /// The state of this dungeon level on a difficulty. Each level is unlocked by winning the previous one.
    public LevelState GetState(SagaDifficulty difficulty) => progress.GetRovuvodeLevel(stageData.RovuvodeType, difficulty).CompareTo(levelIndex) switch
    {
        < 0 => LevelState.Locked,
        0 => LevelState.Unlocked,
        _ => LevelState.Completed,
    };

    public BattleCompletionStats GetCompletionStats(SagaDifficulty difficulty)
        => progress.GetRovuvodeProgress(stageData.RovuvodeType, difficulty).GetTopCompletionStats(levelIndex);
    public FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => stageData.GetStartRules(difficulty);
}
