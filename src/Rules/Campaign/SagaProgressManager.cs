/*
 * Reads and changes the local player's progress on each difficulty: which stages are won, which
 * episode is current and which difficulties are open. Once the player is ready, Initialize opens
 * whatever should be playable. HandleStageCompletion then records each victory and unlocks what
 * follows, while the other methods mostly answer queries from the same records. Most of them need
 * a local player; GetCurrentEpisodeNumber and IsDifficultyUnlocked also cope without one.
 */
using Game.Battles;
using Game.Campaign.Episodes;
using Game.Players;
using Game.Saves;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Campaign;

/// Tracks the player's campaign progress. Has no state of its own: everything is stored in the player's saved data.
public sealed partial class SagaProgressManager(
    ILocalPlayerProvider players, IEpisodeMapLookupService stages, ISaveGameService saves, IProjectContextSignalBus signals)
    : ISagaProgressManager, IInitializable, IDisposable
{
    public enum EpisodeUnlockState { LockedEntireDifficulty, LockedProgression, Unlocked }

    public void Initialize()
    {
        signals.Subscribe<SagaDifficultyChangedSignal>(Visit);
        players.RunWhenLocalPlayerReady(_ => UnlockStagesAndEpisodesAsNeeded());
    }

    public void Dispose() => signals.TryUnsubscribe<SagaDifficultyChangedSignal>(Visit);

    /// <summary>
    /// Requires a local player, so callers that may run earlier must check for one first.
    /// </summary>
    public SagaProgressData GetSagaProgressData(SagaDifficulty difficulty) => players.LocalPlayer!.data.GetSagaProgressData(difficulty);

    /// <summary>
    /// Replaces the contents of the caller's buffer. An episode without stages leaves it empty.
    /// </summary>
    public void GetEpisodeProgresses(int episodeNumber, SagaDifficulty difficulty, List<ImmutableStageProgress> resultBuffer)
    {
        resultBuffer.Clear();
        resultBuffer.AddRange(StagesOf(EpisodeType.Story, episodeNumber).Select(stage => GetOrCreateStageProgress(stage.stageId, difficulty)));
    }

    public StageProgress GetOrCreateMutableStageProgress(string stageId, SagaDifficulty difficulty)
        => GetSagaProgressData(difficulty).GetStageProgress(stageId);

    public ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty sagaDifficulty)
        => GetOrCreateMutableStageProgress(stageId, sagaDifficulty);

    /// <summary>
    /// Matches the rating exactly, so a blitz victory is not listed under ThreeStars. Stages
    /// without a record are missing even when None is asked for.
    /// </summary>
    public List<ImmutableStageProgress> GetAllStageProgresses(StageStars stageStar, SagaDifficulty difficulty) =>
        [.. GetSagaProgressData(difficulty).stageProgresses.Where(stage => stage.stageStars == stageStar)];

    public bool DidCompleteStage(string stageID, SagaDifficulty difficulty) => GetSagaProgressData(difficulty).DidCompleteStage(stageID);

    public StageProgress HandleStageCompletion(EpisodeType episodeType, string stageId, SagaDifficulty difficulty, StageStars stageStars,
        IReadOnlyList<int>? rewardedHeroIds, StarsCollectionData? starsCollectionData, BattleCompletionStats? battleCompletionStats)
    {
        var progress = GetOrCreateMutableStageProgress(stageId, difficulty);
        // Must run before MarkAsCompleted raises the old rating. Going from two stars to a blitz
        // victory adds 3 - 2 = 1, and a worse replay adds 0.
        starsCollectionData?.starsCollected += Math.Max(0, stageStars.ActualValue() - progress.stageStars.ActualValue());
        // A stage that was won but still locked would make GetCurrentMainStageForEpisode stop at
        // it and return null.
        progress.MarkAsUnlocked();
        progress.MarkAsCompleted(stageStars, rewardedHeroIds);
        if (battleCompletionStats is { } stats) progress.UpdateTopBattleCompletionStats(stats);
        UnlockWhatFollows(episodeType, stageId, difficulty);
        return progress;
    }

    public static int GetCurrentEpisodeNumber(IPlayer localPlayer, EpisodeType type, SagaDifficulty difficulty) =>
        localPlayer.data.GetSagaProgressData(difficulty).GetEpisode(type) ?? 1;

    /// <summary>
    /// Gives 1 while there is no player or no recorded episode, and 0 for a locked difficulty.
    /// </summary>
    public int GetCurrentEpisodeNumber(EpisodeType type, SagaDifficulty difficulty) =>
        players.LocalPlayer is not { } player ? 1 : IsDifficultyUnlocked(difficulty) ? GetCurrentEpisodeNumber(player, type, difficulty) : 0;

    /// <summary>
    /// Returns the first stage that is unlocked but not won. Null means that a locked stage came
    /// before any such stage, that all are won, or that the episode has no stages.
    /// </summary>
    public StageDescriptor? GetCurrentMainStageForEpisode(EpisodeType episodeType, int episodeIndex, SagaDifficulty difficulty)
    {
        foreach (var stage in StagesOf(episodeType, episodeIndex))
        {
            var progress = GetOrCreateStageProgress(stage.stageId, difficulty);
            if (!progress.Unlocked) return null;
            if (!progress.DidComplete) return stage;
        }
        return null;
    }

    public EpisodeUnlockState GetEpisodeUnlockStateInDifficulty(EpisodeType episodeType, int episodeIndex, SagaDifficulty difficulty)
    {
        if (!IsDifficultyUnlocked(difficulty)) return EpisodeUnlockState.LockedEntireDifficulty;
        var current = GetCurrentEpisodeNumber(episodeType, difficulty);
        // Winning the last stage of the current episode opens the next one even if the record
        // still names the old one. With episode 3 finished, 4 counts as unlocked and 5 as
        // LockedProgression.
        if (DidCompleteEpisode(episodeType, current, difficulty)) current++;
        return current >= episodeIndex ? EpisodeUnlockState.Unlocked : EpisodeUnlockState.LockedProgression;
    }

    /// <summary>
    /// Calls itself down to the easiest difficulty, which is open even without a player. Each
    /// harder one needs all those below it to be open and the one just below to have no unwon story
    /// stages.
    /// </summary>
    public bool IsDifficultyUnlocked(SagaDifficulty difficulty)
    {
        if (difficulty.Previous() is not { } previous) return true;
        if (players.LocalPlayer is not { data: var save } || !IsDifficultyUnlocked(previous)) return false;
        // A difficulty without any record was never begun, so it isn't finished.
        return save.GetSagaProgressData(previous).stageProgresses.Count > 0
            && save.GetStoryStagesCount(stages, didComplete: false, shouldStageBeUnlocked: false, previous) == 0;
    }

    public bool DidVisitDifficulty(SagaDifficulty difficulty) => GetSagaProgressData(difficulty).DidVisitDifficulty;

    /// <summary>
    /// Last finds at least one entry as long as the sorted list begins with the difficulty that has
    /// no previous one.
    /// </summary>
    public SagaDifficulty GetMaxUnlockedDifficulty() => SagaDifficultyExtensions.SortedDifficulties.TakeWhile(IsDifficultyUnlocked).Last();

    /// <summary>
    /// An unknown episode gives an empty list, so callers can loop or match without a null check.
    /// </summary>
    IReadOnlyList<StageDescriptor> StagesOf(EpisodeType type, int episode) => stages.GetAllStagesInGame().GetValueOrDefault((type, episode)) ?? [];

    /// <summary>
    /// Looks only at the last stage. An episode without stages is never complete.
    /// </summary>
    bool DidCompleteEpisode(EpisodeType type, int episode, SagaDifficulty difficulty) =>
        StagesOf(type, episode) is [.., var last] && DidCompleteStage(last.stageId, difficulty);

    void Visit(SagaDifficultyChangedSignal signal)
    {
        var difficulty = signal.newDifficulty;
        // The player is checked first because DidVisitDifficulty needs one. A locked difficulty
        // isn't marked, so its first visit after unlocking still counts and fires the signal once.
        if (players.LocalPlayer == null || !IsDifficultyUnlocked(difficulty) || DidVisitDifficulty(difficulty)) return;
        GetSagaProgressData(difficulty).DidVisitDifficulty = true;
        signals.TryFire(new DifficultyMarkedVisitedSignal(difficulty));
    }
}
