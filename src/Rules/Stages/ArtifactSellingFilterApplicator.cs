/*
 * Applies the selling filter in two ways. ShouldKeepArtifact checks one artifact against the local
 * player's saved filter, while CanFilterKeepSomething checks whether a given filter could keep
 * anything among the values that the caller's predicates allow.
 */
using Game.Artifacts;
using Game.Players;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Stages;

public sealed class ArtifactSellingFilterApplicator(ILocalPlayerProvider localPlayerProvider, IArtifactDataProvider artifactDataProvider)
    : IArtifactSellingFilterApplicator
{
    public bool CanFilterKeepSomething(
        ArtifactSellingFilterData filterData, Predicate<int>? isArtifactSetEnabled, Predicate<int>? isRankEnabled, Predicate<int>? isExtraSubModifierEnabled,
        Predicate<ArtifactType>? isArtifactTypeEnabled, Predicate<ArtifactModifier>? isPrimaryModifierEnabled,
        Predicate<ArtifactModifier>? isSubModifierEnabled)
    {
        // Set, rank, number of extra sub modifiers and type must each have at least one value that
        // is both possible and kept. The + 1 is there because Range takes a count, so that
        // MAX_EXTRA_SUB_MODIFIERS itself is included.
        return artifactDataProvider.AllArtifactSets.Concat(artifactDataProvider.AllAccessorySets)
            .Any(set => Fits(isArtifactSetEnabled, set.Id, filterData.ShouldKeepArtifactSet))
            && Enumerable.Range(MIN_RANK, MAX_RANK).Any(rank => Fits(isRankEnabled, rank, filterData.ShouldKeepArtifactRank))
            && Enumerable.Range(0, MAX_EXTRA_SUB_MODIFIERS + 1)
                .Any(count => Fits(isExtraSubModifierEnabled, count, filterData.ShouldKeepExtraSubModifiersAmount))
            && ArtifactTypeExtensions.AllValidArtifactValues.Concat(ArtifactTypeExtensions.AllValidAccessoryValues)
                .Any(type => Fits(isArtifactTypeEnabled, type, CanTypeBeKept));

        // A type needs both a primary and a sub modifier that can be kept.
        bool CanTypeBeKept(ArtifactType type)
        {
            var filter = filterData.GetArtifactTypeFilter(type);
            return ArtifactModifierExtensions.AllValidValues.Any(modifier => Fits(isPrimaryModifierEnabled, modifier, filter.ShouldKeepPrimaryModifier))
                && ArtifactModifierExtensions.AllValidValues.Any(modifier => Fits(isSubModifierEnabled, modifier, filter.ShouldKeepSubModifier));
        }
    }

    public bool ShouldKeepArtifact(ArtifactInstanceData? artifact)
    {
        var filter = localPlayerProvider.LocalPlayer!.data.ArtifactSellingFilterData;
        // A disabled filter keeps everything, even null, whereas an enabled one rejects null.
        if (!filter.isEnabled) return true;
        if (artifact == null || !filter.ShouldKeepArtifactSet(artifact.artifactSetId) || !filter.ShouldKeepArtifactRank(artifact.rank)
            || !filter.ShouldKeepExtraSubModifiersAmount(artifact.ExtraSubModifiers)) return false;
        var stats = filter.GetArtifactTypeFilter(artifact.artifactType);
        // One kept sub modifier is enough. Without extra sub modifiers that check is skipped, so
        // only the primary modifier counts.
        return stats.ShouldKeepPrimaryModifier(artifact.primaryModifier!.GetFromCharacterModifier())
            && (artifact.ExtraSubModifiers == 0 || artifact.subModifiers!.Exists(modifier => stats.ShouldKeepSubModifier(modifier.GetFromCharacterModifier())));
    }

    /// <summary>
    /// A missing predicate means that no value is possible, so leaving one out makes the result
    /// false.
    /// </summary>
    static bool Fits<T>(Predicate<T>? isPossible, T value, Predicate<T> isKept) => isPossible?.Invoke(value) == true && isKept(value);
}
