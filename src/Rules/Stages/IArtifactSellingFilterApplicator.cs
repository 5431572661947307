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

    /// True if the player's saved filter accepts the artifact, so that it isn't sold.
    bool ShouldKeepArtifact(ArtifactInstanceData? artifact);
}
