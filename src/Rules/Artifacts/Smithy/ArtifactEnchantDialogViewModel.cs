using Game.Campaign;
using Game.Players;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Artifacts.Smithy;

/// The state of the enchanting dialog: the selected sub-stat and glyph.
public sealed class ArtifactEnchantDialogViewModel
{
    const float MaxTolerance = .0001f;
    const int Nothing = -1;

    readonly IPlayerGlyphsManager glyphs;
    readonly IGlyphDataProvider glyphData;
    readonly IUnlockConditionsManager unlocks;
    readonly ILocalPlayerProvider players;

    ArtifactEnchantDialogViewModel(
        ArtifactInstanceData artifact, IPlayerGlyphsManager glyphs, IGlyphDataProvider glyphData,
        IUnlockConditionsManager unlocks, ILocalPlayerProvider players)
        => (Artifact, this.glyphs, this.glyphData, this.unlocks, this.players) = (artifact, glyphs, glyphData, unlocks, players);

    public sealed class Factory(IPlayerGlyphsManager glyphs, IGlyphDataProvider glyphData, IUnlockConditionsManager unlocks, ILocalPlayerProvider players)
    {
        public ArtifactEnchantDialogViewModel Create(ArtifactInstanceData artifact) => new(artifact, glyphs, glyphData, unlocks, players);
    }

    /// Why the player can't select a glyph for an artifact's stat: he owns none, there is none for this stat, or the artifact already has the same stat,
    /// which was possible in the past.
    public enum EmptyStateKind { None, DontHaveAny, CantGetAny, LegacyDuplicate }

    /// A glyph in the enchanting dialog. Locked if its rank is above the artifact's, or if it couldn't improve the stat.
    public readonly record struct GlyphCell(GlyphType Type, int Rank, int Count, bool IsLocked, bool IsSelected);

    public event Action? OnRefreshRequested;

    public ArtifactInstanceData Artifact { get; }
    public bool IsFeatureUnlocked => unlocks.IsUnlocked(UnlockItemType.Glyphs);
    public string Title => "Glyphs.DialogTitle".Translate(("artifactType", Artifact.artifactType.Translate()));
    public int EnchantableSubstatCount => Artifact.SubModifierUpgradesStartIndex;
    public int SelectedSubstatIndex { get; private set; } = Nothing;
    public int SelectedGlyphRank { get; private set; } = Nothing;

    public ArtifactModifier? SelectedSubstat => SelectedSubstatIndex == Nothing ? null : Artifact.GetSubModifierKind(SelectedSubstatIndex);
    public GlyphRankValueRange? CurrentRollRange
        => SelectedGlyphRank > 0 && GlyphOf(SelectedSubstatIndex) is { } glyph ? glyphData.GetValueRange(glyph, SelectedGlyphRank) : null;
    public int CurrentCost => SelectedGlyphRank > 0 ? glyphData.GetCost(SelectedGlyphRank).goldCost : 0;

    /// True if the glyph can be used, or if only gold is missing: the button then shows where to get it.
    public bool IsEnchantButtonInteractable => Check() is GlyphEnchantError.None or GlyphEnchantError.InsufficientGold;
    public bool HasEnoughGold => players.LocalPlayer?.gold >= CurrentCost;

    public EmptyStateKind EmptyState
    {
        get
        {
            if (SelectedSubstatIndex == Nothing) return EmptyStateKind.None;
            if (Artifact.IsSubModifierDuplicate(SelectedSubstatIndex)) return EmptyStateKind.LegacyDuplicate;
            if (GlyphOf(SelectedSubstatIndex) is not { } glyph) return EmptyStateKind.CantGetAny;
            return Ranks.Any(rank => glyphs.GetCount(glyph, rank) > 0) ? EmptyStateKind.None : EmptyStateKind.DontHaveAny;
        }
    }

    /// One cell for each rank of the selected glyph. Empty if no glyph can be selected.
    public IReadOnlyList<GlyphCell> GlyphCells
        => SelectedSubstatIndex == Nothing || EmptyState != EmptyStateKind.None || GlyphOf(SelectedSubstatIndex) is not { } glyph ? [] :
    [
        .. Ranks.Select(rank => new GlyphCell(glyph, rank, glyphs.GetCount(glyph, rank),
            IsLocked: !IsUsable(SelectedSubstatIndex, rank), IsSelected: rank == SelectedGlyphRank)),
    ];

    static IEnumerable<int> Ranks => Enumerable.Range(GlyphsConfig.MIN_RANK, GlyphsConfig.RANK_COUNT);

    public bool IsMaxed(int index) => GlyphOf(index) is { } glyph && Artifact.GetEnchantValue(index) is > 0 and var value
        && value >= glyphData.GetValueRange(glyph, Artifact.rank).max - MaxTolerance;

    public int GetApplicableGlyphCount(int index)
        => Artifact.IsSubModifierDuplicate(index) ? 0 : glyphs.GetApplicableGlyphCount(Artifact, Artifact.GetSubModifierKind(index));

    /// True if the player has a glyph, an item that improves sub-stats, for the sub-stat at this index, even if it couldn't improve it any further.
    public bool HasAnyGlyphAvailable(int index)
        => GlyphOf(index) is { } glyph && Ranks.Any(rank => rank <= Artifact.rank && glyphs.GetCount(glyph, rank) > 0);

    /// Selects a sub-stat and clears the selected glyph.
    public void SelectSubstat(int index)
    {
        if (index >= 0 && index < EnchantableSubstatCount && index != SelectedSubstatIndex) Select(index, Nothing);
    }

    public void SelectGlyph(int rank)
    {
        if (SelectedSubstatIndex != Nothing && IsUsable(SelectedSubstatIndex, rank)) Select(SelectedSubstatIndex, rank);
    }

    /// Selects the first glyph, an item for enchanting artifacts, that can improve a sub-stat, preferably an affordable one. If there is none, selects only a
    /// sub-stat.
    public void AutoSelectFirstAvailableGlyph()
    {
        if (SelectedGlyphRank > 0 || EnchantableSubstatCount == 0) return;
        var usable = (from index in Enumerable.Range(0, EnchantableSubstatCount)
                      where !Artifact.IsSubModifierDuplicate(index) && GlyphOf(index) is not null
                      orderby GlyphOf(index)
                      from rank in Ranks
                      where IsUsable(index, rank)
                      select (Index: index, Rank: rank)).ToList();
        var affordable = usable.FindIndex(choice => players.LocalPlayer?.gold >= glyphData.GetCost(choice.Rank).goldCost);
        if (usable.Count == 0) Select(Math.Max(0, SelectedSubstatIndex), Nothing);
        else Select(usable[Math.Max(0, affordable)].Index, usable[Math.Max(0, affordable)].Rank);
    }

    /// Uses the selected glyph to change the selected sub-stat of the artifact. Returns None on success. Deselects the glyph's rank when the last glyph of
    /// that rank was used.
    public GlyphEnchantError Enchant(out GlyphEnchantResult result, out float oldValue, out float newValue)
    {
        (result, oldValue, newValue) = (default, 0, 0);
        var error = Check();
        if (error != GlyphEnchantError.None) return error;
        if (!glyphs.TryEnchant(Artifact, SelectedSubstat!.Value, SelectedGlyphRank, out result, out oldValue, out newValue))
            return GlyphEnchantError.NoMatchingSubstat;
        Select(SelectedSubstatIndex, glyphs.GetCount(GlyphOf(SelectedSubstatIndex)!.Value, SelectedGlyphRank) > 0 ? SelectedGlyphRank : Nothing);
        return GlyphEnchantError.None;
    }

    public GlyphType? GlyphOf(int index)
        => index != Nothing && GlyphTypeExtensions.TryFromArtifactModifier(Artifact.GetSubModifierKind(index), out var type) ? type : null;

    GlyphEnchantError Check()
    {
        if (SelectedSubstat is not { } substat || SelectedGlyphRank <= 0) return GlyphEnchantError.NoMatchingSubstat;
        glyphs.CanEnchant(Artifact, substat, SelectedGlyphRank, out var error);
        return error;
    }

    bool IsUsable(int index, int rank) => rank >= GlyphsConfig.MIN_RANK && rank <= Artifact.rank && GlyphOf(index) is { } glyph
        && glyphs.GetCount(glyph, rank) > 0 && glyphData.GetValueRange(glyph, rank).max > Artifact.GetEnchantValue(index) + MaxTolerance;

    void Select(int index, int rank)
    {
        (SelectedSubstatIndex, SelectedGlyphRank) = (index, rank);
        OnRefreshRequested?.Invoke();
    }
}
