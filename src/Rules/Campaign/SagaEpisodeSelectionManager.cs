/*
 * Picks the difficulty and episode to show once the local player is ready. The difficulty goes to
 * the shared holder, while the episode is kept here for readers of the interface.
 */
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Campaign;

public interface ISagaEpisodeSelectionManager
{
    int EpisodeNumberToDisplay { get; }
}

/// Selects the difficulty when the game starts: the easiest one with stages left to win.
public sealed class SagaEpisodeSelectionManager(ISagaDifficultyHolder shown, ISagaProgressManager saga, ILocalPlayerProvider players)
    : ISagaEpisodeSelectionManager, IInitializable
{
    public int EpisodeNumberToDisplay { get; private set; } = 1;

    /// <summary>
    /// The difficulty is assigned first, so code that runs in its setter still sees the old episode
    /// number.
    /// </summary>
    public void Initialize() => players.RunWhenLocalPlayerReady(_ => (shown.Difficulty, EpisodeNumberToDisplay) = Choose());

    (SagaDifficulty, int) Choose()
    {
        foreach (var difficulty in SagaDifficultyExtensions.SortedDifficulties)
        {
            var episode = saga.GetCurrentEpisodeNumber(EpisodeType.Story, difficulty);
            if (saga.GetCurrentMainStageForEpisode(EpisodeType.Story, episode, difficulty) is not null) return (difficulty, episode);
        }
        // Nothing is left to win, so show the first episode on the highest unlocked difficulty.
        return (saga.GetMaxUnlockedDifficulty(), 1);
    }
}
