using Game.Battles;
using Game.Campaign;
using Game.Saves;
using Game.Stages;

namespace Game.Dungeons;

/// How far the player has come in the dungeons. Levels count from 0.
public interface IRovuvodeProgressManager
{
    /// The highest that is open.
    int GetRovuvodeLevel(RovuvodeType type, SagaDifficulty difficulty);
    SingleRovuvodeProgressData GetRovuvodeProgress(RovuvodeType type, SagaDifficulty difficulty);

    /// Each difficulty opens with the last victory on the one before.
    bool IsDifficultyUnlocked(RovuvodeType type, SagaDifficulty difficulty);

    bool IsLevelBlitzed(RovuvodeType type, int levelIndex, SagaDifficulty difficulty);
    bool IsLevelBlitzed(RovuvodeStageData stage, SagaDifficulty difficulty);

    /// The turns within which it must be won, and those of the best victory, 0 if there was none.
    (int Target, int Best) GetBlitzInfo(RovuvodeStageData stage, SagaDifficulty difficulty);

    void CompleteRovuvodeLevel(
        RovuvodeType type, int level, BattleCompletionStats completionStats, bool didUseAutoBattle, SagaDifficulty difficulty, bool isQuickBattle);

    /// An opening beside those of the week.
    Timeframe? GetCustomTimeframeForRovuvode(RovuvodeType type);
    void SetCustomTimeframe(RovuvodeType type, Timeframe timeframe);

    bool DidVisitDifficulty(RovuvodeType type, SagaDifficulty difficulty);

    /// It is the one that is shown first from now on.
    void MarkDifficultyVisited(RovuvodeType type, SagaDifficulty difficulty);
    SagaDifficulty GetLastSelectedDifficulty(RovuvodeType type);

    /// When its season returns, a boss is to be beaten anew.
    void StartLadderAnew(RovuvodeType type);
}
