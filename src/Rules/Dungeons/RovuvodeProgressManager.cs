/*
 * Answers questions about the local player's dungeon progress and records victories. It keeps no
 * state of its own: each call reads RovuvodeProgressData from the current player, so a local
 * player must exist. Definitions are consulted where the number of levels or a stage is needed.
 * Completing a level and resetting a dungeon save the game at once, whereas visits and timeframes
 * only change the data.
 */
using Game.Battles;
using Game.Campaign;
using Game.Players;
using Game.Saves;
using Game.Stages;

namespace Game.Dungeons;

public sealed class RovuvodeProgressManager(ILocalPlayerProvider players, ISaveGameService saves, IRovuvodeDefinitionProvider dungeons)
    : IRovuvodeProgressManager
{
    RovuvodeProgressData Data => players.LocalPlayer!.data.rovuvodeProgressData;

    public int GetRovuvodeLevel(RovuvodeType type, SagaDifficulty difficulty) => GetRovuvodeProgress(type, difficulty).maxUnlockedLevel;
    public SingleRovuvodeProgressData GetRovuvodeProgress(RovuvodeType type, SagaDifficulty difficulty) => Data.GetRovuvodeProgressData(type, difficulty);

    /// <summary>
    /// The easiest difficulty has no previous one and is open. Any other needs a victory in the
    /// last level on the next easier one: with 10 stages, level index 9. An unknown dungeon counts
    /// as locked.
    /// </summary>
    public bool IsDifficultyUnlocked(RovuvodeType type, SagaDifficulty difficulty) => difficulty.Previous() is not { } easier
        || dungeons.Find(type) is { } dungeon && GetRovuvodeProgress(type, easier).GetTimesCompleted(dungeon.StagesCount - 1) > 0;

    public bool IsLevelBlitzed(RovuvodeType type, int levelIndex, SagaDifficulty difficulty) =>
        dungeons.Find(type)?.GetStage(levelIndex) is { } stage && IsLevelBlitzed(stage, difficulty);

    /// <summary>
    /// Both numbers must be at least 1, since 0 means no target or no recorded turns. With a target
    /// of 5, a best of 4 or 5 qualifies, but 6 or 0 doesn't.
    /// </summary>
    public bool IsLevelBlitzed(RovuvodeStageData stage, SagaDifficulty difficulty)
        => GetBlitzInfo(stage, difficulty) is ( >= 1 and var target, >= 1 and var best) && best <= target;

    public (int Target, int Best) GetBlitzInfo(RovuvodeStageData stage, SagaDifficulty difficulty) =>
        (stage.BlitzTargetTurns, Math.Max(0, GetRovuvodeProgress(stage.RovuvodeType, difficulty).GetTopCompletionStats(stage.LevelIndex).turnsTaken));

    public void CompleteRovuvodeLevel(
        RovuvodeType type, int level, BattleCompletionStats completionStats, bool didUseAutoBattle, SagaDifficulty difficulty, bool isQuickBattle)
    {
        var progress = GetRovuvodeProgress(type, difficulty);
        // Only winning the newest level opens another one. If maxUnlockedLevel is 3, winning level
        // 3 makes it 4, while replaying level 2 leaves it at 3.
        if (level == progress.maxUnlockedLevel) progress.UnlockNextLevel();
        progress.CompletedLevel(level, completionStats, didUseAutoBattle, isQuickBattle);
        saves.Save();
    }

    public Timeframe? GetCustomTimeframeForRovuvode(RovuvodeType type) => Data.customTimeframes[type];
    public void SetCustomTimeframe(RovuvodeType type, Timeframe timeframe) => Data.customTimeframes.SettableInstance[type] = timeframe;

    public bool DidVisitDifficulty(RovuvodeType type, SagaDifficulty difficulty) => Data.DidVisitDifficulty(type, difficulty);
    public void MarkDifficultyVisited(RovuvodeType type, SagaDifficulty difficulty) => Data.MarkDifficultyVisited(type, difficulty);
    /// <summary>
    /// A dungeon that was never visited, or was reset, gives the enum's default value.
    /// </summary>
    public SagaDifficulty GetLastSelectedDifficulty(RovuvodeType type) => Data.lastVisitedDifficultyPerRovuvodeType[type];

    public void ResetProgress(RovuvodeType type)
    {
        Data.Forget(type);
        saves.Save();
    }
}
