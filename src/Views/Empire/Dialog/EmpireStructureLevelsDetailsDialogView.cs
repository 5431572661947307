/*
 * Presents a building's level definitions as a scrolling table below its picture and description.
 * UpdatePayload must store the building before the view is enabled, since everything else reads
 * it. OnEnable fills the fixed parts and registers the view as the list's data provider, and the
 * list then requests its rows through FillItem. A completed upgrade runs ShowLevel again, which
 * repaints the rows for the new level.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Empire.Buildings;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using SkiaSharp;

namespace Game.Empire.Dialog;

public sealed record StructureLevelsPayload(IStructureManager Structure);

/// Lists all levels of a building. The current one is gold, and later ones are paler.
public sealed class EmpireStructureLevelsDetailsDialogView : PresentableScreen, IUIControllerView<StructureLevelsPayload>, ISmartScrollDataProvider
{
    public const float ROW_HEIGHT = 48, RowGap = 5, RowWidth = 572;

    IStructureManager structure = null!;

    public required ArchedLabel titleText { get; init; }
    public required Label subtitleText { get; init; }
    public required Label detailsText { get; init; }
    public required SpriteGraphic picture { get; init; }

    /// The icon of the resource that the building produces.
    public required SpriteGraphic goodsIcon { get; init; }
    public required SceneObject header { get; init; }
    public required SmartScroll rows { get; init; }

    public override bool IsFullScreen => false;

    int ISmartScrollDataProvider.ItemCount => structure.Instance.LevelDefinitions.Count;

    public void UpdatePayload(StructureLevelsPayload payload) => structure = payload.Structure;

    protected override void OnEnable()
    {
        (titleText.Text, detailsText.Text) = (structure.LocalizedName, structure.LocalizedDescription);
        if (goodsIcon.Object.SetActiveState(structure.Icon is not null)) goodsIcon.ShowIcon(structure.Icon!);
        // The headings come from the columns of the first definition, so the building needs at
        // least one level.
        Fill(header.Clear(), StructureLevelTable.At(structure, structure.Instance.LevelDefinitions[0]).Select(column => column.HeaderKey),
            TextStyles.Strong(21));
        rows.Init(this);
        // Level 3 scrolls to index 2. Level 0, a building that isn't built yet, would give -1 and
        // is therefore held at 0.
        rows.ScrollToItem(Math.Max(0, structure.Level - 1));
        ListenWhileOn<EmpireStructureUpgradedSignal>(ShowLevel);
        ShowLevel();
    }

    /// Updates the building's current level and picture, since the next level may be completed while the dialog is open.
    void ShowLevel()
    {
        subtitleText.Text = $"{"LevelShort".Translate()} {structure.Level}";
        picture.Show(StructurePicture.Of(structure.Instance, structure.Level));
        // Row colours depend on the current level, so the rows are filled again, but the player's
        // scroll position is kept.
        rows.Refresh(shouldResetScroll: false);
    }

    int ISmartScrollDataProvider.PoolSizeForTemplateIndex(int templateIndex) => 16;
    float ISmartScrollDataProvider.GetHeight(int index) => ROW_HEIGHT;

    void ISmartScrollDataProvider.FillItem(int index, SceneObject item, int templateIndex)
    {
        var level = structure.Instance.LevelDefinitions[index];
        var isAhead = level.Level > structure.Level;
        var plate = item.Get<SpriteGraphic>()!;
        plate.Show(new RowBackground(StructureLevelTable.StateOf(structure, level.Level)));
        // Rows are reused for other levels, so the tint is set in both cases. Otherwise a row
        // could stay pale after showing a later level.
        plate.Tint = isAhead ? SKColors.White.WithAlpha(110) : SKColors.White;
        Fill(item.Clear(), StructureLevelTable.At(structure, level).Select(column => column.Cell), isAhead ? TextStyles.Quiet(25) : TextStyles.Strong(25));
    }

    /// Fills a row of the table with a building's levels. The first column, which contains the level, is narrower.
    static void Fill(ISceneElement row, IEnumerable<string> cells, TextStyle style)
    {
        const float first = 76;
        string[] texts = [.. cells];
        // With four columns, the last three share 572 - 76 = 496, about 165 each, and start at 76,
        // 241 and 407. The minimum of 1 prevents a division by zero if there is only one column.
        var width = (RowWidth - first) / Math.Max(1, texts.Length - 1);
        for (var i = 0; i < texts.Length; i++)
            row.Text(texts[i], style).Wrapped().AutoSize(12).Left(i == 0 ? first : width - 6, row.Object.Size.Y, x: i == 0 ? 0 : first + (i - 1) * width, y: 2);
    }
}
