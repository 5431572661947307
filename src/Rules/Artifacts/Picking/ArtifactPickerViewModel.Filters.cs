using Game.Characters;
using Game.Heroes.Lists;
using static Game.Artifacts.Picking.ArtifactPickerViewModel.FilterType;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Picking;

/// The part that holds the selected options of the artifact list's nine filters. They are kept until the artifact screen is opened again.
partial class ArtifactPickerViewModel
{
    readonly object?[] chosen = new object?[ArtifactFilter.All.Count];
    readonly Dictionary<ArtifactSetType, IReadOnlyList<ArtifactSetData>> listedSets = [];

    /// The filters of the artifact list. Status separates worn from unworn artifacts, and Hammers is the number of additional sub-stats.
    public enum FilterType { Set, Rarity, Rank, ArtifactType, PrimaryStat, Status, SubStat, Hammers, SetFaction }

    /// The selected option of a filter in the list of artifacts. Null matches all artifacts.
    public object? this[FilterType type] => chosen[(int)type];

    /// The artifact sets that the set filter offers. Sets of the same group are listed as one option, and so are all sets without a bonus.
    public IReadOnlyList<ArtifactSetData> AllSets
        => listedSets.TryGetValue(ArtifactSetType, out var listed) ? listed : listedSets[ArtifactSetType] = ListSets();

    public static string? GetNameForArtifactModifier(ArtifactModifier modifier) => ArtifactFilter.GetNameForArtifactModifier(modifier);

    public static bool IsOffered(FilterType type, ArtifactSetType setType) => type != SetFaction || setType == ArtifactSetType.Accessories;

    /// The options of a filter in the artifact selection. The first one is always "all".
    public IReadOnlyList<SpriteFilterOption> OptionsOf(FilterType type) =>
    [
        new(SpriteFilterOption.All, null, Selection.GetAllNameForFilterType(type), CollapsedText: Selection.GetAllNameForFilterTypeCollapsed(type)),
        .. ArtifactFilter.All[(int)type].Choices(this),
    ];

    public SpriteFilterOption OptionOf(FilterType type)
    {
        var options = OptionsOf(type);
        return options.FirstOrDefault(option => option.Data is { } data && data.Equals(this[type])) ?? options[0];
    }

    public void OnFilterButtonClicked(FilterType type, object? choice)
    {
        SetFilterWithoutRefresh(type, choice);
        RefreshArtifactsWithFilters();
    }

    /// Selects an option of a filter in the artifact list, without updating the list. For an artifact set whose group is listed as one option, selects the
    /// group.
    public void SetFilterWithoutRefresh(FilterType type, object? choice)
    {
        chosen[(int)type] = choice is ArtifactSetData set ? FindListed(set) : choice;
        if (type != SetFaction) return;
        listedSets.Clear();
        if (this[Set] is ArtifactSetData last) chosen[(int)Set] = FindListed(last);
    }

    public void ClearAllFiltersWithoutRefresh()
    {
        Array.Clear(chosen);
        listedSets.Clear();
        IsShowingEquipped = false;
    }

    /// Switches between artifacts and accessories, which have different sets and types.
    public void SetArtifactSetType(ArtifactSetType setType)
    {
        ArtifactSetType = setType;
        chosen[(int)Set] = null;
        if (this[FilterType.ArtifactType] is ArtifactType type && !type.IsOfSetType(setType)) chosen[(int)FilterType.ArtifactType] = null;
    }

    public bool DoesPassFilters(ArtifactInstanceData artifact) => DoesPassFilters(artifact, sets.GetSetData(artifact.artifactSetId));

    internal string? GroupNameOf(ArtifactSetData set) => set.HasGroup ? sets.GetSetGroupName(set.Id) : null;

    bool DoesPassFilters(ArtifactInstanceData artifact, ArtifactSetData? set, bool ignoreSetFaction = false)
    {
        if (DataProvider?.IsAllowedToDisplayArtifact(artifact) == false || !artifact.artifactType.IsOfSetType(ArtifactSetType)) return false;
        foreach (var filter in ArtifactFilter.All)
        {
            var isIgnored = filter.Type == Status && IsShowingEquipped || filter.Type == SetFaction && ignoreSetFaction;
            if (!isIgnored && this[filter.Type] is { } choice && !filter.Test(artifact, set, choice)) return false;
        }
        return true;
    }

    ArtifactSetData? FindListed(ArtifactSetData set) => AllSets.FirstOrDefault(listed => listed.IsOfSameKind(set));

    IReadOnlyList<ArtifactSetData> ListSets()
    {
        var faction = (CharacterFaction?)this[SetFaction];
        var all = ArtifactSetType == ArtifactSetType.Accessories ? sets.AllAccessorySets : sets.AllArtifactSets;
        var listed = new List<ArtifactSetData>();
        foreach (var set in all)
            if ((faction is null || set.Faction == faction) && !listed.Exists(set.IsOfSameKind)) listed.Add(set);
        return [.. listed.OrderBy(set => set.Name, StringComparer.CurrentCulture)];
    }
}
