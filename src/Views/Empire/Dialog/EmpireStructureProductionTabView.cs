/*
 * Builds the parts of a mine's page: tiles with output and cycle time, a progress bar and a panel
 * about the workers' stars. Build adds all of them and calls Status for the last, which can also
 * be used alone. Values are read once while building, so the page must be rebuilt when the mine
 * changes; only the progress bar updates itself.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Empire.Buildings;
using Game.Empire.Production;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Empire.Dialog;

/// A mine's product, the progress towards its next delivery, and whether the heroes who work there have as many stars as the mine's level requires.
public sealed class EmpireStructureProductionTabView(IInfoTooltipManager tooltips)
{
    /// <summary>
    /// Static, so that the requirements of the worker selection can show the same explanation
    /// without an instance.
    /// </summary>
    public static InfoTooltipProperties GetRequirementsInfoTooltipProperties(IStructureManager mine) => new()
    {
        Title = "Empire.ProducingStructures.Info.Tooltip.Title".Translate(),
        Description = "Empire.ProducingStructures.Info.Tooltip.Body".Translate(("structureName", mine.LocalizedName)),
    };

    internal void Build(SceneObject page, IProducingStructureManager mine, EmpireStructureMainDialogViewModel dialog)
    {
        // What the mine produces now, compared below with what its own level allows. A missing
        // definition counts as 0.
        var amount = mine.ActiveLevelDefinition?.QuantityPerTimeUnit ?? 0;
        var most = mine.LevelMatchingDefinition?.QuantityPerTimeUnit ?? 0;
        var line = page.Line("Output", 84).Row(spacing: 12).Fill();
        // An output of 40 where 60 is possible is shown as 40/60, and the full 60 just as 60. At
        // 0, a text says that nothing is produced.
        line.Tile(mine.Icon!, "Empire.Production", width: 314)
            .Value(amount == 0 ? "Empire.ProductionStructure.NoActiveProduction" : amount < most
                ? $"{amount.ToGameString()}/{most.ToGameString()}" : amount.ToGameString());
        line.Tile("clock", "Empire.ProductionStructure.Cycle", width: 314).Value(TimeFormatter.DigitalClockFormatter(mine.ProductionTimeInSeconds));
        // Without output there is no progress to show. The bar receives the view model because the
        // displayed progress is stored there and survives a rebuild.
        if (amount > 0) ProductionCycleBar.Build(page.Line("Cycle", 42), mine, dialog);
        Status(page, mine, dialog);
    }

    internal void Status(SceneObject page, IProducingStructureManager mine, EmpireStructureMainDialogViewModel dialog)
    {
        var (state, needed) = (mine.ProductionState, mine.LevelMatchingDefinition);
        var panel = page.Paint(new RowBackground(state == ProductionState.Optimal ? RowState.Open : RowState.Missing))
            .Center(StructureDialogElements.Width, 124);
        Indicator(panel, state).Left(64, 64, x: 16, y: 2);

        var name = state switch
        {
            ProductionState.Optimal => "Empire.ProductionStructure.OptimalProduction",
            ProductionState.SubOptimal => "Empire.ProductionStructure.SubOptimalProduction",
            _ => "Empire.ProductionStructure.NoActiveProduction",
        };
        // The first number is the level at which the mine actually produces, the second its own
        // level. A level 5 mine whose workers only reach level 2 ends in 2/5, and an idle one in
        // 0/5.
        var text = $"{name.Translate().With(':')} {mine.ActiveLevelDefinition?.Level ?? 0}";
        // Colours the text before the slash and the mine's level are added, so those keep the
        // normal colour.
        if (state != ProductionState.Optimal) text = StructureDialogElements.Colored(text, EmpireUIConfig.TextColor(state));
        panel.Text($"{text}/{mine.Level}", TextStyles.Strong(26)).Rich().Aligned(Align.Start).AutoSize(17).TopLeft(380, 42, x: 94, y: 14);

        var stars = panel.Child("Stars").Add(new Row { Spacing = 4, Align = Align.Start }).BottomLeft(332, 48, x: 92, y: 18);
        // Pairs the stars of the current workers with those needed for full production. Without a
        // definition for the mine's level, 0 are required.
        stars.StarCount(new IconPicture("star"), (mine.ActiveWorkersSummary.Stars, needed?.RequiredStarsForFullProduction ?? 0));
        stars.StarCount(StarSprites.ascendedSprite, (mine.ActiveWorkersSummary.AscensionStars, needed?.RequiredAscensionStarsForFullProduction ?? 0));
        var info = stars.IconButton("info", Palette.Blue, iconSize: 32).Center(54, 54);
        info.Clicked += () => tooltips.ShowTooltipUsingPayload(new(info.Object, GetRequirementsInfoTooltipProperties(mine)));

        // The button leads to the page where workers are assigned, so it is left out if production
        // is already optimal or that page is open.
        if (state == ProductionState.Optimal || dialog.IsAssignmentsViewEnabled) return;
        panel.ActionButton("General.Go", Palette.Blue, textSize: 27).Right(136, 72, x: -16, y: 2).Clicked +=
            () => dialog.ChangeViewMode(EmpireStructureDialogInfoViewMode.Overview, EmpireStructureMainDialogViewModel.ASSIGNMENTS_TAB_INDEX);
    }

    /// The icon that shows how well a mine is producing. A click explains it.
    public SceneObject Indicator(ISceneElement parent, ProductionState state)
    {
        // States other than the first two count as no production, as in Status, so that icon and
        // text agree.
        var (title, description) = state switch
        {
            ProductionState.Optimal => ("Empire.ReducedProduction.Optimal.Tooltip.Title", "Empire.ReducedProduction.Optimal.Tooltip.Description"),
            ProductionState.SubOptimal => ("Empire.ReducedProduction.Tooltip.Title", "Empire.ReducedProduction.Tooltip.Description"),
            _ => ("Empire.ReducedProduction.NoProduction.Tooltip.Title", "Empire.ReducedProduction.NoProduction.Tooltip.Description"),
        };
        var (sign, rgbColor) = EmpireUIConfig.Indicator(state);
        var icon = parent.Paint(new MedalDisc(rgbColor)).Center(64, 64);
        icon.Icon(sign, 38);
        icon.Object.Name = "ProductionState";
        // The keys are translated on each click, not when the icon is built.
        icon.Clickable().Clicked += () =>
            tooltips.ShowTooltipUsingPayload(new(icon.Object, new() { Title = title.Translate(), Description = description.Translate() }));
        return icon.Object;
    }
}
