using Game.Battles;
using Game.Campaign;
using Game.Saves;
using Game.Stages;

namespace Game.Dungeons;

/// The player's progress in the dungeons. Levels are counted from 0.
public interface IRovuvodeProgressManager
{
    /// The highest unlocked level of the dungeon on this difficulty.
    int GetRovuvodeLevel(RovuvodeType type, SagaDifficulty difficulty);
    SingleRovuvodeProgressData GetRovuvodeProgress(RovuvodeType type, SagaDifficulty difficulty);

    /// True if the difficulty is unlocked. Each one is unlocked by winning the last level of the previous one.
    bool IsDifficultyUnlocked(RovuvodeType type, SagaDifficulty difficulty);

    bool IsLevelBlitzed(RovuvodeType type, int levelIndex, SagaDifficulty difficulty);
    bool IsLevelBlitzed(RovuvodeStageData stage, SagaDifficulty difficulty);

    /// The maximum number of turns for a blitz victory, which rewards winning quickly, and the number of turns of the player's best victory, or 0 without
    /// one.
    (int Target, int Best) GetBlitzInfo(RovuvodeStageData stage, SagaDifficulty difficulty);

    void CompleteRovuvodeLevel(
        RovuvodeType type, int level, BattleCompletionStats completionStats, bool didUseAutoBattle, SagaDifficulty difficulty, bool isQuickBattle);

    /// An additional opening time of the dungeon that the player was given or has bought. Null if there is none.
    Timeframe? GetCustomTimeframeForRovuvode(RovuvodeType type);
    void SetCustomTimeframe(RovuvodeType type, Timeframe timeframe);

    bool DidVisitDifficulty(RovuvodeType type, SagaDifficulty difficulty);

    /// Marks a difficulty of the dungeon as visited. It is selected when the player opens the dungeon again.
    void MarkDifficultyVisited(RovuvodeType type, SagaDifficulty difficulty);
    SagaDifficulty GetLastSelectedDifficulty(RovuvodeType type);

    /// Resets the player's progress in a dungeon. Used for dungeons with a seasonal boss, so that he can be fought again when his season returns.
    void ResetProgress(RovuvodeType type);
}
