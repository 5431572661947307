namespace Game.Campaign;

public enum StarState { Off, Full, Blitz }

public static class StageStarStateExtensions
{
    const int Count = 3;

    public static StarState[] ToStarStates(this StageStars stars)
    {
        var (worth, shine) = (stars.ActualValue(), stars == StageStars.BlitzStars ? StarState.Blitz : StarState.Full);
        return [.. Enumerable.Range(1, Count).Select(star => star <= worth ? shine : StarState.Off)];
    }

    /// Rates a whole episode: one star for the first star won in it, two for more than half of its stars, three for all.
    public static StarState[] SumUp(IReadOnlyCollection<StageStars> stages)
    {
        var (all, won, quick) = (Count * stages.Count, stages.Sum(stars => stars.ActualValue()), Count * stages.Count(stars => stars == StageStars.BlitzStars));
        int[] needed = [1, all / 2 + 1, Math.Max(all, 1)];
        return [.. needed.Select(least => quick >= least ? StarState.Blitz : won >= least ? StarState.Full : StarState.Off)];
    }
}
