/*
 * Fills a building's overview page from top to bottom: the level, tabs if there are any, the
 * content and the upgrade button. The content is either the assignments view or a description with
 * the benefits, depending on the dialog's view model. Production and assignments are drawn by
 * their own tab views, and plain bonuses by the row factory. Clicks on tabs and the button only
 * ask the view model for another view mode.
 */
using Engine;
using Engine.Building;
using Game.Currencies;
using Game.Empire.Production;
using Game.Empire.Structures;
using Game.Kit;
using Game.Tutorials;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Empire.Dialog.EmpireStructureMainDialogViewModel;
using static Game.Empire.EmpireStructureDialogInfoViewMode;

namespace Game.Empire.Dialog;

/// The page that shows what a building provides at its current level.
public sealed class StructureOverviewPageFactory(StructureInfoRowFactory rows, EmpireStructureProductionTabView production,
    EmpireStructureAssignmentTabView assignments)
{
    /// <summary>
    /// Only the two resource buildings have an entry. Build adds the castle and the houses itself
    /// and falls back to this for the rest.
    /// </summary>
    internal static TopPanelCurrency[] GoodsOf(IStructureManager structure) => structure.StructureType switch
    {
        EmpireStructureType.WoodMill => [TopPanelCurrency.WoodCurrency],
        EmpireStructureType.IronFoundry => [TopPanelCurrency.IronCurrency],
        _ => [],
    };

    /// Creates the overview page of a building's dialog. Returns the currencies to show in the top bar.
    internal TopPanelCurrency[] Build(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        var structure = dialog.StructureManager;
        page.Line("Level", 46).Text($"{"LevelShort".Translate()} {structure.Level}", TextStyles.Strong(36)).Fill();
        if (dialog.HasTabs) AddTabs(page, dialog);
        // Each of these calls adds to the same column, so their order is the order on the screen.
        if (dialog.IsAssignmentsViewEnabled) assignments.Build(page, dialog);
        else AddGifts(page, dialog);
        AddUpgradeButton(page, dialog);

        // The assignments view shows no currencies, whatever the building is.
        return dialog.IsAssignmentsViewEnabled ? [] : structure.StructureType switch
        {
            EmpireStructureType.Castle => [TopPanelCurrency.IronCurrency, TopPanelCurrency.WoodCurrency],
            EmpireStructureType.House => [TopPanelCurrency.ArmySizeCap],
            _ => GoodsOf(structure),
        };
    }

    static void AddTabs(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        // Every building with tabs that isn't a producer gets the tower's label, so a new kind of
        // building with tabs needs its own case.
        var main = dialog.StructureManager is IProducingStructureManager ? "Empire.Production" : "Empire.TowerInstance.NameLocKey";
        var tabs = page.Line("Tabs", 61).Tabs(width: 280, main, EmpireStructureAssignmentTabView.HeaderKey(dialog.StructureManager)).Fill();
        // The stored tab is chosen before the handler is attached, so restoring it can't trigger a
        // change of the view mode.
        tabs.Chosen = dialog.SelectedInnerTabIndex;
        tabs.Changed += tab => dialog.ChangeViewMode(Overview, tab);
        if (dialog.ShouldShowAssignmentsNotification) tabs[ASSIGNMENTS_TAB_INDEX].Badge("!");
    }

    void AddGifts(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        var structure = dialog.StructureManager;
        page.Description(structure);
        // A building that matches no case shows just its description.
        switch (structure)
        {
            case IProducingStructureManager mine:
                production.Build(page, mine, dialog);
                break;
            case ArmyCapStructureManager home:
                // The capacity is wrapped as a single bonus so that it gets the same tile as other
                // values, 400 wide because it has no partner.
                rows.Bonuses(page, home, [new SingleValueBonusViewData("Empire.Capacity".Translate(), home.ArmyCap)]);
                break;
            case WorkshopStructureManager workshop:
                rows.Bonuses(page, workshop, workshop.CurrentLevelBonusViewDatas);
                break;
            case ITowerStructureManager tower:
                // Two tiles of 314 and the gap of 12 fill the line's 640 exactly.
                var line = page.Line("Power", 84).Row(spacing: 12).Fill();
                line.Tile("tower", "Empire.Tower.WarMachineLevel", width: 314).Value(tower.WarMachinePower.ToGameString());
                line.Tile("heroes", EmpireStructureAssignmentTabView.HeaderKey(tower), width: 314).Value(tower.AssignedPartyPartyPower.ToGameString());
                break;
        }
    }

    static void AddUpgradeButton(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        var structure = dialog.StructureManager;
        // A building with just one level is always at its maximum, so the label would tell the
        // player nothing there.
        if (structure.IsAtMaxLevel && structure.MaxLevel > 1) page.Line("Highest", 44).Text("General.MaxLevel", TextStyles.Quiet(27)).Fill();
        if (!dialog.ShouldShowUpgradeButton) return;
        // During construction only the text differs. The button still opens the same view.
        var text = structure.IsUnderConstruction ? "Empire.MainDialog.UpgradeButton.UpgradingState.Text" : "General.UpgradeVerb";
        var button = page.Line("Buttons", StructureDialogElements.ButtonHeight).ActionButton(text, Palette.Yellow, textSize: 42).AsDefault()
            .Center(420, StructureDialogElements.ButtonHeight);
        // This starts no upgrade by itself; it switches the dialog to the view for building or
        // upgrading.
        button.Clicked += () => dialog.ChangeViewMode(BuildOrUpgrade);
        if (dialog.Hand == StructureTutorialTargetKind.Upgrade) button.PointingHand();
    }
}
