/*
 * Fills the construction page of a building's dialog in one of two forms. While the building is
 * under construction, AddWork shows a running progress bar with buttons to stop, skip or speed up
 * the work; otherwise AddNeeds lists the requirements and offers the build button. Both leave the
 * actual work to the command handler and point the tutorial hand at the button that fits the
 * dialog's Hand. Build also tells the caller which currencies belong in the top bar, depending on
 * the form.
 */
using Engine;
using Engine.Building;
using Game.Currencies;
using Game.Empire.Builders;
using Game.Empire.Buildings;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Tutorials;
using Game.Widgets.Pictures;
using Infrastructure.Localization;

namespace Game.Empire.Dialog;

/// The page for building and upgrading. During construction, it shows the progress and the buttons to speed it up or cancel it.
public sealed class EmpireStructureConstructionTabView(StructureInfoRowFactory rows, ConstructionCommandHandler commands,
    ConstructionSpeedupItemService speedups, IEmpireManager empire)
{
    const float RowGap = 8;

    /// Creates the construction page of a building's dialog. Returns the currencies to show in the top bar.
    internal TopPanelCurrency[] Build(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        var structure = dialog.StructureManager;
        // A new building under construction gets neither the level line nor the description.
        if (structure.Level > 0)
            page.Line("Level", 46).Change($"{"LevelShort".Translate()} {structure.Level}", $"{structure.NextLevel}", textSize: 36).Fill();
        else if (!structure.IsUnderConstruction) page.Description(structure);
        rows.Bonuses(page, structure, structure.BonusViewDatas);
        if (structure is IProducingStructureManager mine) WarnOfWorkers(page, mine);
        if (structure.IsUnderConstruction)
        {
            AddWork(page, dialog);
            return StructureOverviewPageFactory.GoodsOf(structure);
        }
        AddNeeds(page, dialog);
        // Other requirement types have no currency here and are skipped, so the result can be
        // empty.
        return [.. structure.Requirements.Where(requirement => requirement.requirementType is RequirementViewType.Wood or RequirementViewType.Iron)
            .Select(requirement => requirement.requirementType == RequirementViewType.Wood ? TopPanelCurrency.WoodCurrency : TopPanelCurrency.IronCurrency)];
    }

    /// Warns if the current workers don't have enough stars for the next level, which then wouldn't increase the production.
    static void WarnOfWorkers(SceneObject page, IProducingStructureManager mine)
    {
        var (stars, ascended) = mine.ActiveWorkersSummary;
        // Nothing is shown if the next level has no definition or both star counts suffice. One
        // shortage is enough for the warning: 5 of 6 stars warns, even if the ascension stars are
        // complete.
        if (mine.Instance.Definition.AtLevel<ProducingStructureLevelDefinition>(mine.NextLevel) is not { } next
            || stars >= next.RequiredStarsForFullProduction && ascended >= next.RequiredAscensionStarsForFullProduction) return;
        var line = page.Line("Workers", 44).Row(spacing: 10).Fill();
        line.Text("Empire.ProductionStructure.NextLevelWorkers", TextStyles.Strong(24) with { Color = EmpireUIConfig.TextColor(ProductionState.SubOptimal) });
        line.StarCount(new IconPicture("star"), (stars, next.RequiredStarsForFullProduction));
        // Levels that need no ascension stars show just the normal count.
        if (next.RequiredAscensionStarsForFullProduction is > 0 and var more) line.StarCount(StarSprites.ascendedSprite, (ascended, more));
    }

    void AddNeeds(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        var (structure, requirements) = (dialog.StructureManager, dialog.StructureManager.Requirements);
        // The first button offered by a requirement row, used as the hand's target while
        // requirements are unmet.
        ISceneElement? firstWay = null;
        if (requirements.Count > 0)
        {
            // There are gaps between rows but none after the last, so one is subtracted: 3 rows
            // need three row heights plus 16.
            var list = page.Field("Empire.Needed", requirements.Count * (StructureInfoRowFactory.RequirementHeight + RowGap) - RowGap)
                .Column(RowGap).Top(StructureDialogElements.Width, 0, y: 50);
            foreach (var requirement in requirements)
                if (rows.Requirement(list, requirement, StructureDialogElements.Width - 24) is { } button) firstWay ??= button;
        }

        var free = empire.GetBuildersState().availableBuilders;
        var builders = page.Line("Builders", 36).Row(spacing: 8).Fill();
        builders.Icon(EmpireUIConfig.BuilderIcon, 44);
        builders.Text(free > 0 ? "Empire.BuildersFree".Translate(("count", free)) : "Empire.NoBuilderFree".Translate(), TextStyles.Quiet(23));

        var buttons = page.Line("Buttons", 132);
        var time = TimeFormatter.DigitalClockFormatterWithDays(structure.SecondsUntilNextLevel);
        var build = buttons.CappedButton(time, structure.Level > 0 ? "General.UpgradeVerb" : "Empire.Build", Palette.Yellow, textSize: 42).AsDefault();
        build.Clicked += () => commands.Build(structure, dialog.RequestCloseDialog);
        // Only the prerequisites lock the button. The broader check for all requirements is used
        // further down, to place the hand.
        build.Interactable = structure.IsMeetingStructurePrerequisitesForNextLevel;
        if (free == 0) build.SetInteractableAppearance(false);      // looks disabled, but a click offers another builder
        // A first construction can't be skipped from here, so the build button takes the middle
        // alone. An upgrade shares the line between both buttons.
        if (structure.Level == 0) build.Bottom(420, 132);
        else
        {
            build.BottomRight(336, 132);
            var skip = SkipButton(buttons, structure).BottomLeft(292, StructureDialogElements.ButtonHeight);
            skip.Clicked += () => commands.BuildAtOnce(structure, dialog.RequestCloseDialog);
            // Copies the real lock and not the disabled look, so a lack of free builders doesn't
            // affect skipping.
            skip.Interactable = build.Interactable;
        }
        // If requirements are missing and no row offers a button, firstWay is null and no hand
        // appears.
        if (dialog.Hand == StructureTutorialTargetKind.Build) (structure.IsMeetingRequirementsForNextLevel ? build : firstWay)?.PointingHand();
    }

    void AddWork(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        var structure = dialog.StructureManager;
        var field = page.Field("Empire.ConstructionPanel.Builder.Upgrading", height: 66);
        // The slider gets a function and not a value, so it can take new snapshots as the work
        // goes on.
        EmpireAnimatedSlider.Build(field, () => EmpireAnimatedSlider.Snapshot.Of(structure), textSize: 26).BottomLeft(410, 46, x: 46, y: 22)
            .Icon(EmpireUIConfig.ConstructionIcon, 60).Left(x: -32).Wiggles(angle: 18, pause: .4f);
        // The change to the overview is passed as a callback, so it is up to the command handler
        // when, and whether, the page changes after the click.
        field.ActionButton("General.Stop", Palette.Red, textSize: 25).BottomRight(156, 64, x: -14, y: 13).Clicked +=
            () => commands.Cancel(structure, () => dialog.ChangeViewMode(EmpireStructureDialogInfoViewMode.Overview));

        var buttons = page.Line("Buttons", StructureDialogElements.ButtonHeight);
        var skip = SkipButton(buttons, structure).Left(292, StructureDialogElements.ButtonHeight);
        var speedUp = buttons.ActionButton("Empire.SpeedUp", Palette.Yellow, textSize: 38).AsDefault()
            .Right(336, StructureDialogElements.ButtonHeight);
        skip.Clicked += () => commands.FinishAtOnce(structure);
        speedUp.Clicked += () => commands.SpeedUp(structure);
        // Speedup items are checked again here because the hand was chosen earlier, when the
        // guidance was configured. A Speedup hand without items left points at the skip button.
        if (dialog.Hand is StructureTutorialTargetKind.Speedup or StructureTutorialTargetKind.BuildInstantly)
            (dialog.Hand == StructureTutorialTargetKind.Speedup && speedups.HasAnyConstructionSpeedupItems ? speedUp : skip).PointingHand();
    }

    static ActionButton SkipButton(ISceneElement parent, IStructureManager structure) => SkipPriceUpdater.Build(parent, () => structure);
}
