namespace Game.Altars;

/// A tutorial makes the next rank-up a present. It isn't saved: the tutorial says so again.
public sealed class FreeRankUpProvider
{
    public bool ShouldGiveFreeRankup { get; private set; }

    public void SetShouldGiveFreeRankup() => ShouldGiveFreeRankup = true;

    public void OnGivenFreeRankup() => ShouldGiveFreeRankup = false;
}
