using Game.Battles;
using Game.Campaign;
using Game.Saves;
using Game.Stages;

namespace Game.Dungeons;

/// How far the player has come in the dungeons. Levels count from 0.
public interface IRovuvodeProgressManager
{
    /// The highest open level.
    int GetRovuvodeLevel(RovuvodeType type, SagaDifficulty difficulty);
    SingleRovuvodeProgressData GetRovuvodeProgress(RovuvodeType type, SagaDifficulty difficulty);

    /// Each difficulty opens with the last victory on the one before.
    bool IsDifficultyUnlocked(RovuvodeType type, SagaDifficulty difficulty);

    bool IsLevelBlitzed(RovuvodeType type, int levelIndex, SagaDifficulty difficulty);
    bool IsLevelBlitzed(RovuvodeStageData stage, SagaDifficulty difficulty);

    /// The turns within which a blitz must be won, and those of the best victory, or 0 without one.
    (int Target, int Best) GetBlitzInfo(RovuvodeStageData stage, SagaDifficulty difficulty);

    void CompleteRovuvodeLevel(
        RovuvodeType type, int level, BattleCompletionStats completionStats, bool didUseAutoBattle, SagaDifficulty difficulty, bool isQuickBattle);

    /// An additional opening that was given or bought.
    Timeframe? GetCustomTimeframeForRovuvode(RovuvodeType type);
    void SetCustomTimeframe(RovuvodeType type, Timeframe timeframe);

    bool DidVisitDifficulty(RovuvodeType type, SagaDifficulty difficulty);

    /// From now on this difficulty is shown first.
    void MarkDifficultyVisited(RovuvodeType type, SagaDifficulty difficulty);
    SagaDifficulty GetLastSelectedDifficulty(RovuvodeType type);

    /// Forgets the progress, so that a seasonal boss can be beaten anew when his season returns.
    void ResetProgress(RovuvodeType type);
}
