using Engine;
using Game.Artifacts;
using Game.Characters;
using Game.Pools;

namespace Game.Widgets.Artifacts;

/// A row of the artifact sets that can be found in a place, sorted by rarity, the most common first.
public sealed class ArtifactSetsDisplayView(TemplateListItemManager<ArtifactSetCell> cells) : Component
{
    public void LoadArtifactSets(IEnumerable<ArtifactSetData> sets,
        IReadOnlyDictionary<ArtifactGroupId, IReadOnlyCollection<ArtifactSetData>>? artifactSetsPerGroup = null)
    {
        cells.DeleteAll();
        foreach (var set in sets.OrderBy(set => set.Rarity.RarityIndex()).ThenBy(set => set.Name, StringComparer.Ordinal))
            cells.CreateItem().LoadArtifactSet(set, artifactSetsPerGroup?.GetValueOrDefault(set.GroupId));
    }
}
