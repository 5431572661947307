/*
 * Shows an artifact's sub-stats as tabs and the matching glyphs as a row of cells, both drawn from
 * an ArtifactEnchantDialogViewModel. Build creates a fixed set of tabs and cells, SetDataProvider
 * supplies the model, and RefreshData copies its state onto them. Presses go the other way: they
 * change the selection in the model, and the screen follows at the next RefreshData. For an empty
 * state a text gives the reason, sometimes with a button for getting more.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.GetMore;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Looks;
using Game.Screens.Routing;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Artifacts.Smithy.ArtifactEnchantDialogViewModel;

namespace Game.Artifacts.Smithy;

/// A tab for each sub-stat of an artifact, and the player's glyphs for the selected one. Glyphs are items that increase a sub-stat.
public sealed class GlyphPickerView : Component
{
    public const float Height = 198;
    const int Tabs = 4;
    const float TabHeight = 56, CellSize = 84;

    static readonly GenericGetMoreRequestedSignal moreGlyphs = new(GetMoreType.Glyphs, isInsufficientFunds: false);

    [Inject] readonly MapScreensManager router = null!;
    ArtifactEnchantDialogViewModel? viewModel;
    /// <summary>
    /// The glyphs from the last RefreshData. Entry i is displayed in cells[i], and PlaceOfSelected
    /// relies on this match.
    /// </summary>
    IReadOnlyList<GlyphCell> shown = [];

    public readonly record struct Tab(SpriteGraphic Ground, Label Label, Button Button, PanelNotificationController Badge, SceneObject Lock);
    public readonly record struct Cell(RewardCell Glyph, SpriteGraphic Selected, SpriteGraphic Locked);

    public required Tab[] tabs { get; init; }

    /// The cells for the ranks of the selected glyph, an item that improves one of an artifact's stats.
    public required Cell[] cells { get; init; }
    public required Label emptyStateText { get; init; }
    public required ActionButton emptyStateGetMoreButton { get; init; }

    public static GlyphPickerView Build(ISceneElement parent, float width)
    {
        var root = parent.Child("Glyphs").Center(width, Height);
        var field = root.SunkField().Bottom(width, Height - TabHeight + 10);
        var shelf = field.Row(spacing: 9).Fill();
        Cell[] cells =
        [
            .. Enumerable.Range(0, GlyphsConfig.RANK_COUNT).Select(_ =>
            {
                // The glyph, ring and lock of a cell share this holder, so RefreshData can show or
                // hide them together. It stays hidden until there is a glyph for it.
                var place = shelf.Child("GlyphCell").Center(CellSize, CellSize).Hidden();
                return new Cell(place.EmptyRewardCell(CellSize, RewardCellDesign.ContentBased),
                    place.ChosenRing().Hidden(), place.Paint(new CellOverlay(CellSize * .6f, "lock")).Fill().Hidden());
            }),
        ];
        return root.Add(new GlyphPickerView
        {
            tabs = [.. Enumerable.Range(0, Tabs).Select(index => AddTab(root, index, width / Tabs))],
            cells = cells,
            emptyStateText = field.Text("", TextStyles.Quiet(24)).Wrapped().AutoSize(16).Center(width - 60, 70, y: 22),
            emptyStateGetMoreButton = field.ActionButton("GetMore.GetNow", Palette.Green, textSize: 22).AsDefault().Bottom(200, 50, y: 12),
        });
    }

    /// <summary>
    /// Without a selected glyph FirstOrDefault returns a default pair with index 0, which would
    /// point to the first cell. The second check of IsSelected turns that case into null.
    /// </summary>
    public SceneObject? PlaceOfSelected
        => shown.Index().FirstOrDefault(cell => cell.Item.IsSelected) is { Item.IsSelected: true } chosen ? cells[chosen.Index].Glyph.Object : null;

    public void SetDataProvider(ArtifactEnchantDialogViewModel provider) => viewModel = provider;

    public void RefreshData()
    {
        if (viewModel is not { } model) return;
        foreach (var (index, tab) in tabs.Index()) ShowTab(tab, index, model);
        shown = model.GlyphCells;
        // Cells past the end of the list are hidden through their holder, and glyphs beyond the
        // last cell aren't shown.
        foreach (var (index, cell) in cells.Index())
            if (cell.Selected.Object.Parent!.SetActiveState(index < shown.Count)) ShowCell(cell, shown[index]);

        var emptyState = model.EmptyState;
        emptyStateText.Text = emptyState switch
        {
            EmptyStateKind.DontHaveAny => "Glyphs.EmptyInventory".Translate(),
            EmptyStateKind.CantGetAny => "Glyphs.ErrorNoMatchingSubstat".Translate(),
            EmptyStateKind.LegacyDuplicate => "Glyphs.ErrorLegacyDuplicateSubstat".Translate(),
            _ => "",
        };
        emptyStateGetMoreButton.Object.SetActive(emptyState == EmptyStateKind.DontHaveAny && router.HasRoute(moreGlyphs));
        // If nothing is selected, the first unlocked glyph is chosen. When every glyph is locked
        // or there are none, the pattern fails and the selection stays as it is.
        if (!shown.Any(cell => cell.IsSelected) && shown.FirstOrDefault(cell => !cell.IsLocked) is { Rank: > 0 and var lowest }) model.SelectGlyph(lowest);
    }

    protected override void OnCreate()
    {
        foreach (var (index, tab) in tabs.Index()) tab.Button.Clicked += () => viewModel?.SelectSubstat(index);
        emptyStateGetMoreButton.Clicked += () => router.Open(moreGlyphs);
    }

    static Tab AddTab(ISceneElement parent, int index, float width)
    {
        // Each tab is 4 units narrower than its share and starts 2 units in, which leaves a gap of
        // 4 between neighbours. With a share of 150, the second tab spans 152 to 298.
        var tab = parent.Child("Tongue").Add(new SpriteGraphic()).TopLeft(width - 4, TabHeight, x: index * width + 2);
        var name = tab.Text("", TextStyles.OnTab(22, isChosen: false)).Wrapped().AutoSize(13).Fill(sides: 8, ends: 6);
        return new(tab, name, tab.Clickable(), tab.Badges(), tab.Icon("lock", 24).Right(x: -6).Object);
    }

    static void ShowTab(Tab tab, int index, ArtifactEnchantDialogViewModel model)
    {
        var (isThere, isChosen) = (index < model.EnchantableSubstatCount, index == model.SelectedSubstatIndex);
        tab.Ground.Show(new SheetTab(isChosen));
        tab.Label.Style = TextStyles.OnTab(22, isChosen);
        tab.Label.Text = isThere ? ShortLabel(model.Artifact.GetSubModifierKind(index)) : "Glyphs.TabLockedLabel".Translate();
        tab.Label.Fill(sides: isThere ? 8 : 30, ends: 6);               // leaves room for the lock icon
        tab.Button.Interactable = isThere;
        tab.Lock.SetActive(!isThere);
        // The count is read only for a tab that has a sub-stat. A count of 0 gives an empty text
        // instead of a number.
        tab.Badge.SetNumberedNotification(isThere && model.GetApplicableGlyphCount(index) is > 0 and var count
            ? PanelNotificationController.FormatNumberedNotification(count) : "");
    }

    /// <summary>
    /// Percentages get one sign at the end, whether or not the name already has it: both "Power"
    /// and "Power%" become "Power %". Modifiers without a matching stat type use their own name.
    /// </summary>
    static string ShortLabel(ArtifactModifier artifactModifier)
    {
        var type = artifactModifier.ToCharacterModifierType();
        var name = type.ToStatType() is { } stat ? GameConsts.Characters.CharacterCard.StatToShortString(stat) : $"{artifactModifier}";
        var isShare = artifactModifier.ToCharacterModifierOperationType() == CharacterModifier.ModifyOperationType.Multiply
            || GameConsts.AbilityDesc.Modifiers.IsBaseStatPercentageType(type);
        return isShare ? $"{name.Replace("%", "").TrimEnd()} %" : name;
    }

    void ShowCell(Cell cell, GlyphCell glyph)
    {
        // The click action captures this glyph's rank, so the cell has to be loaded again whenever
        // it gets another glyph.
        cell.Glyph.LoadReward(PlayerReward.PlayerGlyphReward(glyph.Type, glyph.Rank, glyph.Count), new()
        {
            onRewardClickedAction = _ =>
            {
                viewModel?.SelectGlyph(glyph.Rank);
                return true;
            },
        });
        cell.Selected.Object.SetActive(glyph.IsSelected);
        cell.Locked.Object.SetActive(glyph.IsLocked);
    }
}
