using Game.Artifacts;

namespace Game.Stages;

/// Sifts what repeated battles bring.
public interface IArtifactSellingFilterApplicator
{
    /// Whether this filter leaves at least one possible set, rank, number of extra sub-stats and type.
    bool CanFilterKeepSomething(
        ArtifactSellingFilterData filterData, Predicate<int>? isArtifactSetEnabled, Predicate<int>? isRankEnabled, Predicate<int>? isExtraSubModifierEnabled,
        Predicate<ArtifactType>? isArtifactTypeEnabled, Predicate<ArtifactModifier>? isPrimaryModifierEnabled,
        Predicate<ArtifactModifier>? isSubModifierEnabled);

    /// By the player's own filter.
    bool ShouldKeepArtifact(ArtifactInstanceData? artifact);
}
