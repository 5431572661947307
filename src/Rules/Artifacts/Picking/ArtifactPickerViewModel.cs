using Game.Characters;
using Game.GetMore;
using Game.Saves;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Artifacts.Picking;

/// The content of the artifact picker: the filtered artifacts, grouped by set or as one list, split into rows.
public sealed partial class ArtifactPickerViewModel(IPlayerArtifactsManager artifacts, IArtifactDataProvider sets)
{
    public const int CELLS_PER_ROW = 6, ALL_ARTIFACTS_SET_ID = -1;
    public const string CLEAR_FACTION_FILTER_LINK_ID = "clearFactionFilter";
    const string PREFS_KEY_SEGMENTED = "ArtifactPickerSegmented";

    static readonly Comparison<Entry> byGroup = Comparing(
        (a, b) => a.Rarity.CompareTo(b.Rarity),
        (a, b) => a.SetPlace.CompareTo(b.SetPlace),
        (a, b) => a.Artifact.artifactSetId.CompareTo(b.Artifact.artifactSetId),
        (a, b) => a.Artifact.artifactType.SortingValue().CompareTo(b.Artifact.artifactType.SortingValue()),
        (a, b) => b.Artifact.rank.CompareTo(a.Artifact.rank),
        CompareByQuality);

    static readonly Comparison<Entry> byRank = Comparing(
        (a, b) => b.Artifact.rank.CompareTo(a.Artifact.rank),
        (a, b) => b.Rarity.CompareTo(a.Rarity),
        (a, b) => a.SetPlace.CompareTo(b.SetPlace),
        CompareByQuality);

    readonly List<Entry> matching = [];
    readonly List<Group> groups = [];
    readonly List<Row> rows = [];
    readonly Dictionary<int, bool> collapsedStateBySet = [];

    /// Raised when the list of artifacts has changed. The parameter is true if the scroll position should be kept.
    public event Action<bool>? OnRefreshRequired;
    public event Action<ArtifactInstanceData>? OnArtifactSelected;
    public event Action<int, SelectionState>? OnSetSelectionStateChanged;

    /// A row of the artifact picker on the screen: several artifacts, or the title of a set.
    public readonly record struct Row(int SetId, bool IsTitle, ArraySegment<ArtifactInstanceData> Artifacts);

    public IArtifactPickerDataProvider? DataProvider { get; set; }
    public ArtifactSetType ArtifactSetType { get; private set; }
    public bool IsShowingEquipped { get; private set; }

    /// True if the list of artifacts is grouped by set. Stored on the device, for all heroes.
    public bool IsSegmented
    {
        get => PlayerPrefsHelper.GetBool(PREFS_KEY_SEGMENTED, defaultValue: true);
        set
        {
            PlayerPrefsHelper.SetBool(PREFS_KEY_SEGMENTED, value);
            RefreshArtifactsWithFilters();
        }
    }

    public IReadOnlyList<Row> Rows => rows;
    public IEnumerable<ArtifactInstanceData> DisplayedArtifacts => groups.SelectMany(group => group.Artifacts);

    /// True if the list contains artifact sets and all of them are collapsed.
    public bool AreAllRowsCollapsed => groups.Count > 0 && groups.TrueForAll(group => IsCollapsed(group.SetId));

    IEnumerable<ArtifactInstanceData> Source => DataProvider?.ArtifactsSourceOverride ?? artifacts.Artifacts.Values;

    /// The artifacts of a set that the picker shows with the current filters. Empty if there are none.
    public IReadOnlyList<ArtifactInstanceData> SetArtifacts(int setId)
    {
        foreach (var group in groups)
            if (group.SetId == setId) return group.Artifacts;
        return [];
    }

    public bool IsCollapsed(int setId) => collapsedStateBySet.GetValueOrDefault(setId);

    public void RefreshArtifactsWithFilters(bool shouldInvokeRefresh = true)
    {
        var (isSegmented, places) = (IsSegmented, PlacesByName());
        matching.Clear();
        foreach (var artifact in Source)
            if (sets.GetSetData(artifact.artifactSetId) is var set && DoesPassFilters(artifact, set))
                matching.Add(new(artifact, set?.Rarity.RarityIndex() ?? 0, places.GetValueOrDefault(artifact.artifactSetId), matching.Count));
        matching.Sort(isSegmented ? byGroup : byRank);

        groups.Clear();
        var all = matching.ConvertAll(entry => entry.Artifact).ToArray();
        for (var from = 0; from < all.Length;)
        {
            var to = isSegmented ? from : all.Length;
            while (to < all.Length && all[to].artifactSetId == all[from].artifactSetId) to++;
            groups.Add(new(isSegmented ? all[from].artifactSetId : ALL_ARTIFACTS_SET_ID, new(all, from, to - from)));
            from = to;
        }
        BuildRows();
        if (shouldInvokeRefresh) InvokeRefresh(shouldKeepAbsolutePosition: true);
    }

    public void InvokeRefresh(bool shouldKeepAbsolutePosition) => OnRefreshRequired?.Invoke(shouldKeepAbsolutePosition);

    public void OnCellClicked(ArtifactInstanceData artifact) => OnArtifactSelected?.Invoke(artifact);

    public void OnCollapseClicked(int setId)
    {
        collapsedStateBySet[setId] = !IsCollapsed(setId);
        BuildRows();
        InvokeRefresh(shouldKeepAbsolutePosition: true);
    }

    public void HandleExpandCollapseAll(bool shouldExpand)
    {
        foreach (var group in groups) collapsedStateBySet[group.SetId] = !shouldExpand;
        BuildRows();
        InvokeRefresh(shouldKeepAbsolutePosition: true);
    }

    public void OnSegmentToggleClicked() => IsSegmented = !IsSegmented;

    public void OnEquippedToggleClicked()
    {
        IsShowingEquipped = !IsShowingEquipped;
        RefreshArtifactsWithFilters();
    }

    /// Whether all, some or none of a set's artifacts are selected for sale. Worn ones are ignored, since they can't be selected with their set.
    public SelectionState GetSelectionState(int setId) => StateOf(SetArtifacts(setId));

    public SelectionState GetGlobalSelectionState() => StateOf(DisplayedArtifacts);

    public void OnSelectAllInSetClicked(int setId)
        => OnSetSelectionStateChanged?.Invoke(setId, GetSelectionState(setId) == SelectionState.All ? SelectionState.None : SelectionState.All);

    public string EmptyStateText()
    {
        if (TryGetHiddenByFactionFilter() is var (faction, count))
            return "HeroCard.Accessories.EmptyStateFactionFiltered".Translate(("faction", faction.Translate()), ("count", count));
        return (ArtifactSetType == ArtifactSetType.Accessories ? "HeroCard.Accessories.EmptyStateText" : "HeroCard.Artifacts.EmptyStateText").Translate();
    }

    public void EmptyStateLinkClicked(string linkId)
    {
        if (linkId != CLEAR_FACTION_FILTER_LINK_ID) return;
        SetFilterWithoutRefresh(FilterType.SetFaction, null);
        RefreshArtifactsWithFilters();
    }

    /// The request for the dialog that shows where to get more of a faction's accessories.
    public GenericGetMoreRequestedSignal GetMoreRequest
        => new(GetMoreType.Accessories, isInsufficientFunds: false, (this[FilterType.Set] as ArtifactSetData)?.Faction
            ?? (CharacterFaction?)this[FilterType.SetFaction]);

    static Comparison<Entry> Comparing(params Comparison<Entry>[] keys) => (a, b) =>
    {
        foreach (var key in keys)
            if (key(a, b) is var order and not 0) return order;
        return a.Place.CompareTo(b.Place);
    };

    static int CompareByQuality(Entry a, Entry b)
    {
        var order = b.Artifact.ExtraSubModifiers.CompareTo(a.Artifact.ExtraSubModifiers);
        return order != 0 ? order : b.Artifact.level.CompareTo(a.Artifact.level);
    }

    /// The place of each set in alphabetical order. Determined once before sorting, since comparing names is slow.
    Dictionary<int, int> PlacesByName() => sets.AllArtifactSets.Concat(sets.AllAccessorySets).OrderBy(set => set.Name, StringComparer.CurrentCulture)
        .Select((set, index) => (set.Id, index)).ToDictionary(set => set.Id, set => set.index);

    void BuildRows()
    {
        rows.Clear();
        foreach (var (setId, pieces) in groups)
        {
            if (setId != ALL_ARTIFACTS_SET_ID) rows.Add(new(setId, IsTitle: true, default));
            if (setId != ALL_ARTIFACTS_SET_ID && IsCollapsed(setId)) continue;
            for (var from = 0; from < pieces.Count; from += CELLS_PER_ROW)
                rows.Add(new(setId, IsTitle: false, pieces.Slice(from, Math.Min(CELLS_PER_ROW, pieces.Count - from))));
        }
    }

    SelectionState StateOf(IEnumerable<ArtifactInstanceData> pieces)
    {
        if (DataProvider is not { IsInSellMode: true } provider) return SelectionState.None;
        var (selected, all) = (0, 0);
        foreach (var artifact in pieces)
        {
            if (artifact.IsEquipped) continue;
            all++;
            if (provider.IsArtifactSelected(artifact)) selected++;
        }
        return selected == 0 ? SelectionState.None : selected == all ? SelectionState.All : SelectionState.Partial;
    }

    (CharacterFaction Faction, int Count)? TryGetHiddenByFactionFilter()
    {
        if (ArtifactSetType != ArtifactSetType.Accessories || DataProvider?.OffersClearFactionFilterWhenEmpty != true) return null;
        if (this[FilterType.SetFaction] is not CharacterFaction faction) return null;
        var hidden = Source.Count(artifact => DoesPassFilters(artifact, sets.GetSetData(artifact.artifactSetId), ignoreSetFaction: true));
        return hidden > 0 ? (faction, hidden) : null;
    }

    readonly record struct Group(int SetId, ArraySegment<ArtifactInstanceData> Artifacts);

    /// An artifact with the values by which the list is sorted. SetPlace is the position of its set when all sets are sorted by name. Place keeps the order
    /// of otherwise equal artifacts.
    readonly record struct Entry(ArtifactInstanceData Artifact, int Rarity, int SetPlace, int Place);
}
