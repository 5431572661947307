using Game.Artifacts;

namespace Game.Stages;

/// Decides by the player's settings which artifacts from repeated battles are kept and which are sold.
public interface IArtifactSellingFilterApplicator
{
    /// True if the filter for selling artifacts automatically would keep at least one possible combination of set, rank, number of additional stats and type.
    bool CanFilterKeepSomething(
        ArtifactSellingFilterData filterData, Predicate<int>? isArtifactSetEnabled, Predicate<int>? isRankEnabled, Predicate<int>? isExtraSubModifierEnabled,
        Predicate<ArtifactType>? isArtifactTypeEnabled, Predicate<ArtifactModifier>? isPrimaryModifierEnabled,
        Predicate<ArtifactModifier>? isSubModifierEnabled);

    /// True if the player wants to keep the artifact, according to his saved filter. In a series of battles, all others are sold immediately.
    bool ShouldKeepArtifact(ArtifactInstanceData? artifact);
}
