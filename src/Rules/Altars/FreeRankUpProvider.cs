namespace Game.Altars;

/// Makes the next rank-up free, for a tutorial. Not saved, since the tutorial sets it again.
public sealed class FreeRankUpProvider
{
    public bool ShouldGiveFreeRankup { get; private set; }

    public void SetShouldGiveFreeRankup() => ShouldGiveFreeRankup = true;

    public void OnGivenFreeRankup() => ShouldGiveFreeRankup = false;
}
