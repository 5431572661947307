namespace Game.Artifacts.Picking;

static class ArtifactSetComparisonExtensions
{
    /// True if both sets count as one in the filter: of the same group, or both without a bonus.
    public static bool IsOfSameKind(this ArtifactSetData set, ArtifactSetData other)
        => !other.HasSetBonus ? !set.HasSetBonus : other.HasGroup ? set.GroupId == other.GroupId : set.Id == other.Id;
}
