namespace Game.Campaign.Prizes;

/// How well an episode is won on one difficulty.
public sealed record EpisodeStarProgress(IReadOnlyList<StageStars> Stages, bool IsBlitzPrizeTaken)
{
    const int StarsPerStage = 3;

    public int BlitzStars => StarsPerStage * Stages.Count(stars => stars == StageStars.BlitzStars);
    public int TotalStars => StarsPerStage * Stages.Count;
    public bool IsBlitzPrizeReady => !IsBlitzPrizeTaken && TotalStars > 0 && BlitzStars == TotalStars;
}
