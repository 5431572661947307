namespace Game.Campaign.Prizes;

/// The stars that the player has won in an episode on one difficulty, and whether he has taken the prize for winning all of its stages within a few turns, as
/// a blitz.
public sealed record EpisodeStarProgress(IReadOnlyList<StageStars> Stages, bool IsBlitzPrizeTaken)
{
    const int StarsPerStage = 3;

    public int BlitzStars => StarsPerStage * Stages.Count(stars => stars == StageStars.BlitzStars);
    public int TotalStars => StarsPerStage * Stages.Count;
    public bool IsBlitzPrizeReady => !IsBlitzPrizeTaken && TotalStars > 0 && BlitzStars == TotalStars;
}
