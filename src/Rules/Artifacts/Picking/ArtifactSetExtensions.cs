namespace Game.Artifacts.Picking;

static class ArtifactSetExtensions
{
    /// Sets of one group count as one, and so do all without a bonus.
    public static bool IsOfSameKind(this ArtifactSetData set, ArtifactSetData other)
        => !other.HasSetBonus ? !set.HasSetBonus : other.HasGroup ? set.GroupId == other.GroupId : set.Id == other.Id;
}
