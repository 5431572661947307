/*
 * Builds the dialog in which the player picks the artifacts to keep, and hands its parts to
 * ArtifactSellingFilterDialogView, which fills them. Tiles and Types each add a titled section
 * with toggles to one column. They create enough toggles for the largest case, since the view
 * reuses them for different stages and hides the surplus. The height of 900 is provisional: on
 * refresh, the view sets it to that of the sections plus HeadAndFoot.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Widgets.Badges;

namespace Game.Artifacts.Selling;

public static class ArtifactSellingFilterDialogScene
{
    public const string Name = "ArtifactSellingFilterDialogScene";

    /// The height of the dialog that selects artifacts for selling, without its sections for sets and stats.
    public const float HeadAndFoot = Head + 226;

    const float Width = 676, InnerWidth = 616, Head = 66, Gap = 6, TileHeight = 50;
    /// <summary>
    /// The view fills these toggles by index from the modifiers of the selected type, so a type
    /// with more modifiers than this would have no toggle for the rest.
    /// </summary>
    const int MaxPrimary = 8, MaxSubStats = 12;

    /// The largest number of artifact sets that a stage can drop: that of the accessory dungeons, with the sets of all factions in a group.
    static readonly int mostSets = FactionGroupExtensions.FACTIONS_PER_GROUP.Values.Max(factions => factions.Count) * Enum.GetValues<ArtifactGroupId>().Length;

    [SceneBuilder(Name)]
    public static ArtifactSellingFilterDialogView Build(SceneObject root)
    {
        root.BlurBehind();
        var place = root.Child("Room").Fill(sides: 0, ends: 60).Move(y: -14).Child("Place").Center(Width, 900).Shrinks();
        var dialog = place.Dialog("ArtifactFilter.Title", Width, height: 900).Fill();
        var sections = dialog.Column(spacing: 12).Top(InnerWidth, 0, y: Head);
        var all = dialog.Row(spacing: 12).Bottom(InnerWidth, 62, y: 130);

        // The initializers run in the order written, and each call of Tiles or Types appends its
        // section to the column. Reordering them therefore reorders the dialog.
        return root.Add(new ArtifactSellingFilterDialogView
        {
            dialog = place,
            sections = sections.Object,
            closeButton = dialog.CloseButton(),
            artifactSetFilters = Tiles("HeroCard.Artifacts.Filter.Sets", mostSets, columns: 3),
            rankFilters = Tiles("HeroCard.Artifacts.Filter.Ranks", count: 6, columns: 6),
            extraSubModifiersFilters = Tiles("HeroCard.Artifacts.Filter.Hammers", count: 5, columns: 6),
            artifactTypeToggles = Types(),
            primaryModifierFilters = Tiles("HeroCard.Artifacts.Filter.PrimaryStats", MaxPrimary, columns: 4),
            subModifierFilters = Tiles("HeroCard.Artifacts.Filter.SubStats", MaxSubStats, columns: 4),
            keepAllButton = all.ActionButton("ArtifactFilter.KeepAll", Palette.Slate, textSize: 24).Center(0, 62).Grows(),
            sellAllButton = all.ActionButton("ArtifactFilter.SellAll", Palette.Slate, textSize: 24).Center(0, 62).Grows(),
            confirmButton = dialog.ActionButton("General.Confirm", Palette.Green, textSize: 34).AsDefault().Bottom(InnerWidth, 84, y: 36),
        });

        GenericToggleItemView[] Tiles(string title, int count, int columns)
        {
            var grid = Section(title).Grid(columns, Gap).Center(InnerWidth, 0);
            // Integer division rounds down, so that a row never exceeds InnerWidth: three columns
            // give (616 - 12) / 3 = 201, four give 149 and six give 97.
            var width = (InnerWidth - (columns - 1) * Gap) / columns;
            return [.. Enumerable.Range(0, count).Select(_ => GenericToggleItemView.Build(grid, width, TileHeight))];
        }

        ArtifactSellingFilterDialogView.TypeToggle[] Types()
        {
            var row = Section("HeroCard.Artifacts.Filter.Types").Row(Gap).Center(InnerWidth, 60);
            // Artifacts and accessories share this row, and the view shows those that fit the
            // stage's set type. Six toggles take 6 * 97 + 5 * 6 = 612 of the 616 available.
            return [.. from type in ArtifactTypeExtensions.AllValidArtifactValues.Concat(ArtifactTypeExtensions.AllValidAccessoryValues)
                       let item = GenericToggleItemView.Build(row, 97, 60)
                       select new ArtifactSellingFilterDialogView.TypeToggle(type, item, item.Badges())];
        }

        ISceneElement Section(string title)
        {
            var section = sections.Column(spacing: 2).Center(InnerWidth, 0);
            section.Child("Title").Center(InnerWidth, 30).Text(title, TextStyles.Strong(21)).Aligned(Align.Start).Fill();
            return section;
        }
    }
}
