/*
 * Builds the rows and tiles that tell the player what a building level or job still needs and what
 * it gives. Requirement draws one condition and, where something can be done about it, a button
 * that leads to Get, which picks between an alert and the handler. Bonuses lays out the benefits:
 * numbers become tiles in pairs, while buildings and characters become strips below them. The
 * building strips reuse PreviewCell, which can also be called on its own. The factory keeps no
 * state between calls, so a change in what the player owns shows only when the rows are built
 * again.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Characters;
using Game.Empire.Buildings;
using Game.Empire.Catalogue;
using Game.GetMore;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Workshops.Jobs;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Empire.RequirementViewType;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Empire.Dialog;

/// Creates the rows for requirements and bonuses of building levels and jobs.
public sealed class StructureInfoRowFactory(IEmpireManager empire, IStructureRequirementGetHandler getHandler, MapScreensManager router,
    IInfoTooltipManager tooltips)
{
    public const float RequirementHeight = 66;

    /// Opens the screen where the player can get what a construction or a workshop's job still requires. If there is no such screen, an alert shows what is
    /// missing.
    public void Get(RequirementsViewData requirement)
    {
        // The order of the branches matters: the player level has its own text, and only a
        // resource is checked for a route. The route is looked up with the full amount, but the
        // alert names the shortfall: with 320 of 500 it says 180. Prerequisite buildings, and
        // resources that have a route, go to the handler.
        if (requirement.requirementType == PlayerLevel) ReportMissing("Empire.Missing.PlayerLevel".Translate(("level", requirement.amountRequired)),
            "xp-player");
        else if (requirement.IsResourceType && !router.HasRoute(new GenericGetMoreRequestedSignal(requirement.requirementType.ToGetMoreType(),
            false, requirement.amountRequired)))
            ReportMissing($"Empire.Missing.{requirement.requirementType}".Translate(("amount", requirement.amountRequired - requirement.currentAmount)),
                Goods(requirement.requirementType).Icon);
        else getHandler.HandleStructureRequirementGet(requirement);

        static void ReportMissing(string text, string icon)
            => CharacterAlertDialog.LoadDialog(text, "Empire.Missing.Title".Translate(), spriteImage: new IconPicture(icon));
    }

    /// Creates the row of a requirement for a construction or a workshop job. Returns its button, or null if there is none.
    public Button? Requirement(ISceneElement list, RequirementsViewData requirement, float width)
    {
        var isMet = requirement.areRequirementsMet;
        var row = list.Paint(new RowBackground(isMet ? RowState.Open : RowState.Missing)).Center(width, RequirementHeight);
        // A prerequisite without a manager of its own means the castle. For resources and the
        // player level this stays null, and the picture and the name below both branch on that.
        var building = requirement.IsStructurePrerequisite ? requirement.structureManager ?? empire.CastleManager : null;
        var picture = building != null ? row.Paint(StructurePicture.Of(building.Instance, requirement.amountRequired))
            : row.Icon(requirement.IsResourceType ? Goods(requirement.requirementType).Icon : "xp-player", 0);
        picture.Left(54, 54, x: 10, y: 2);

        var name = requirement.IsResourceType ? Goods(requirement.requirementType).NameKey.Translate()
            : building != null ? $"{building.FullyQualifiedName} {"LevelShort".Translate()} {requirement.amountRequired}"
            : "Empire.Requirement.PlayerLevel".Translate(("level", requirement.amountRequired));
        var nameStyle = TextStyles.Strong(26) with { Color = isMet || requirement.IsResourceType ? Palette.Reading : Palette.Worse };
        // The width leaves room for the amounts at the right. In a row of 640, a resource's name
        // is 200 wide and ends at 276, and its amounts start at 640 - 134 - 228 = 278. Other names
        // get 370, since their number needs only 58. Change these numbers together with those of
        // the amounts.
        row.Text(name, nameStyle).Aligned(Align.Start).AutoSize(17).Left(width - (requirement.IsResourceType ? 440 : 270), 50, x: 76, y: 2);

        // The held amount is shortened without rounding, because a rounded value could look like
        // enough in a row that is marked as missing.
        var have = StructureDialogElements.Colored(
            requirement.IsResourceType ? requirement.currentAmount.ToGameString(From1K, allowRounding: false) : $"{requirement.currentAmount}",
            isMet ? Palette.Better : Palette.Worse);
        // Only resources show "held/required". The other names already contain the required level,
        // so the current one is enough here.
        var amounts = requirement.IsResourceType ? have + StructureDialogElements.Colored($"/{requirement.amountRequired.ToGameString(From1K)}",
            Palette.Quiet) : have;
        row.Text(amounts, TextStyles.Strong(26)).Rich().Aligned(Align.End).AutoSize(20).Right(requirement.IsResourceType ? 228 : 58, 50, x: -134, y: 2);

        // A missing player level gets an icon and no button, so the caller receives null for it
        // just as for a met requirement.
        if (isMet) row.Icon(ConstructionIconsData.RequirementsMet, 48).Right(x: -34, y: 2);
        else if (requirement.requirementType == PlayerLevel) row.Icon(ConstructionIconsData.RequirementsNotMet, 40).Right(x: -38, y: 2);
        else
        {
            var button = row.ActionButton(requirement.IsResourceType ? "General.Get" : "General.Go", Palette.Blue, textSize: 25).Right(106, 56, x: -8, y: 1);
            // The click passes on the requirement as it was when the row was built, including its
            // current amount.
            button.Clicked += () => Get(requirement);
            return button;
        }
        return null;
    }

    /// Shows the bonuses of a building: values in pairs, and lists of buildings or characters in rows of their own.
    public void Bonuses(ISceneElement page, IStructureManager structure, IReadOnlyList<BonusViewData> bonuses)
    {
        // Three values make two lines: a pair of tiles with 314 + 12 + 314 = 640, the full width,
        // and then a single tile with 400.
        foreach (var pair in bonuses.Where(bonus => bonus is ValueBonusViewData or SingleValueBonusViewData).Chunk(2))
        {
            var line = page.Line("Bonuses", 84).Row(spacing: 12).Fill();
            foreach (var bonus in pair) Value(line.Tile(IconOf(structure, bonus), bonus.name, width: pair.Length == 1 ? 400 : 314), bonus);
        }
        // A second pass puts the lists below all number tiles, whatever their order in `bonuses`.
        // A kind of bonus that matches neither this loop nor the filter above is not shown, so a
        // new kind needs a branch.
        foreach (var bonus in bonuses)
            if (bonus is StructureListBonusViewData list) Buildings(Strip(page, list.name, height: 92), list.structures);
            else if (bonus is CharacterComparisonBonusViewData characters) Characters(Strip(page, characters.name, height: 120), characters);
    }

    /// Adds the picture of a building at this level. A click shows its name and description as a tooltip.
    public SceneObject PreviewCell(ISceneElement parent, EmpireStructureInstance slot, int level, float size)
    {
        // The level only selects the picture. The name, the description and the "new" tag come
        // from the manager of the slot.
        var structure = empire.GetOrCreateStructureManager(slot);
        var cell = parent.Paint(StructurePicture.Of(slot, level)).Center(size, size);
        if (structure.IsNew) cell.Tag("General.New", Palette.Red).Move(y: 12 - size / 2).Object.Scale = new(.8f);
        cell.Clickable().Clicked += () =>
            tooltips.ShowTooltipUsingPayload(new(cell.Object, new() { Title = structure.LocalizedName, Description = structure.LocalizedDescription }));
        return cell.Object;
    }

    /// <summary>
    /// Everything except wood and iron counts as gold, so check IsResourceType before calling this,
    /// as Get and Requirement do.
    /// </summary>
    static (string Icon, string NameKey) Goods(RequirementViewType type) => type switch
    {
        Wood => (ConstructionIconsData.Wood, "Consumable.Wood.Name"),
        Iron => (ConstructionIconsData.Iron, "Consumable.Iron.Name"),
        _ => (ConstructionIconsData.Gold, "Consumables.Gold.Name"),
    };

    /// <summary>
    /// The first match wins: a job level takes the workshop's icon, any other percentage takes
    /// "haste", and only then does the building's own icon count, with a fallback if it has none.
    /// </summary>
    static string IconOf(IStructureManager structure, BonusViewData bonus) =>
        bonus is MaxJobLevelViewData ? WorkshopTexts.Of(structure.StructureType).Icon
        : bonus is ValueBonusViewData { isPercentage: true } or SingleValueBonusViewData { isPercentage: true } ? "haste"
        : structure.Icon ?? (structure.StructureType == EmpireStructureType.Forge ? "chestplate" : "army");

    static void Value(SceneObject place, BonusViewData bonus)
    {
        // The change is placed with width 0 and grows with its content, since the two numbers can
        // have any length.
        if (bonus is SingleValueBonusViewData single) place.Value(Number(single.value, single.isPercentage));
        else if (bonus is ValueBonusViewData change)
            place.Child("Change").Left(0, 40).Add(new Row { Spacing = 8, FitsContent = true }).Object
                .Step(Number(change.currentValue, change.isPercentage), Number(change.newValue, change.isPercentage));

        static string Number(int value, bool isPercentage) => value.ToGameString().InPercent(isPercentage);
    }

    static Row Strip(ISceneElement page, string name, float height)
    {
        // The heading ends at 22 + 190 = 212 and the row starts at 640 - 10 - 410 = 220, so a
        // wider heading would run into the pictures.
        var strip = page.Paint(new IconBackground(0xD9F2B4)).Center(StructureDialogElements.Width, height + 12);
        strip.Text(name, TextStyles.Strong(23) with { Color = (Art.RgbColor)0x5C7D4A }).Wrapped().AutoSize(17).Aligned(Align.Start).Left(190, height, x: 22);
        return strip.Row(spacing: 20).Right(410, height, x: -10);
    }

    void Buildings(Row row, IReadOnlyList<EmpireStructureInstance> slots)
    {
        foreach (var slot in slots) PreviewCell(row, slot, level: 1, size: 88);
    }

    static void Characters(Row row, CharacterComparisonBonusViewData bonus)
    {
        // OfType drops a missing character before the index is assigned. Without a character
        // before the upgrade, the new one gets index 0 and stands alone, without an arrow.
        foreach (var (index, character) in new[] { bonus.beforeCharacter, bonus.afterCharacter }.OfType<ICharacter>().Index())
        {
            if (index > 0) row.Icon("arrow", 36).Mirrored();
            row.HeroCell(character, width: 96).IgnoresTouches();
        }
    }
}
