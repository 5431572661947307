/*
 * Builds the artifact equip screen as a tree of scene elements and returns the view that holds
 * them. Build splits the root into a stage with the hero and his slots, and a lower sheet with the
 * cards, the bag and the button bar. The elements for equipping, selling and buying back are
 * created together in the same rows, and ArtifactEquipDialogView later activates those that the
 * current mode needs. Labels and buttons created with an empty text get it from that view too.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Artifacts.Picking;
using Game.Artifacts.Pieces;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Tutorials.Tags;

namespace Game.Artifacts.Dressing;

public static class ArtifactEquipDialogScene
{
    /// <summary>
    /// The scene builder registers under this name and the controller opens the screen by it, so
    /// both must keep using this constant.
    /// </summary>
    public const string Name = "ArtifactEquipDialogScene";

    /// SheetShare and SheetMore determine the height of the panel below the hero: a share of the screen plus a fixed height. Inside is the width of the
    /// panel's content. BarHeight and ToolsHeight are the heights of its button bar and of the toolbar above the artifacts.
    const float SheetShare = .33f, SheetMore = 522, InnerWidth = 646, BarHeight = 104, ToolsHeight = 56;

    /// The size of the artifact slots, and the share of the width for those on each side of the hero.
    const float SlotSize = 112, SideShare = .34f;

    [SceneBuilder(Name)]
    public static ArtifactEquipDialogView Build(SceneObject root)
    {
        root.BackgroundBelowScene();
        root.CurrencyPanel(right: [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

        var (scene, lower) = (root.Child("Stage"), root.Child("Lower"));
        // With a height of 1600, the lower part takes .33 × 1600 + 522 = 1050 and leaves 550 for
        // the hero.
        root.Add(new VerticalSplitLayout
        {
            Upper = scene,
            Lower = lower,
            Height = SheetMore,
            Share = SheetShare,
            SideBySideBottomShare = .08f,
            SideBySideHeightShare = .91f
        });
        var background = CharacterBackgroundView.Build(scene);
        scene.TopShade();
        // The room is 1.3 times as high as the stage, so it extends beyond it.
        var statue = CharacterPedestalView.Build(scene.Child("Room").HeightShare(0, 1.3f).Move(y: -40));
        var slots = scene.Child("Slots").Fill(sides: 0, ends: 57).Move(y: -35);

        var sheet = lower.Frame().BlockTouches().FullHeight(693, top: 0, bottom: 10);
        var cards = sheet.Row(spacing: 10).Top(InnerWidth, ArtifactDetailsDisplayView.Height, y: 26);
        // The margins follow from the neighbours. The cards start at 26, so the extra 34 leaves a
        // gap of 8 below them. The bar ends at 26 + 104 = 130 from the bottom and the bag starts
        // at 140, a gap of 10. Change these numbers together.
        var bag = sheet.SunkField().FullHeight(InnerWidth, top: ArtifactDetailsDisplayView.Height + 34, bottom: BarHeight + 36);
        var tools = bag.Child("Tools").Top(InnerWidth - 16, ToolsHeight, y: 6);
        // The toolbar is 630 wide; the buttons take 420 on the right, which leaves 210 for the bag
        // text.
        var right = tools.Child("Tools").Add(new Row { Spacing = 6, Align = Align.End }).Right(420, ToolsHeight);
        var list = bag.Child("Bag").FullHeight(InnerWidth - 12, top: ToolsHeight + 10, bottom: 6);
        // The order in which children are added to the cards row matters: the equipped piece or
        // its empty placeholder comes first, then the hint or the selected piece. The view shows
        // at most one of each pair.
        var equipped = ArtifactDetailsDisplayView.Build(cards);
        var empty = cards.Card().Center(ArtifactDetailsDisplayView.Width, ArtifactDetailsDisplayView.Height).Grows();
        var hint = cards.SunkField().Center(ArtifactDetailsDisplayView.Width, ArtifactDetailsDisplayView.Height);
        hint.Text("HeroCard.Artifacts.CompareHint", TextStyles.Quiet(26)).Wrapped().AutoSize(18).Center(ArtifactDetailsDisplayView.Width - 48, 130);
        var bar = sheet.Row(spacing: 10).Bottom(InnerWidth, BarHeight, y: 26);

        // Initializers run from top to bottom, so the order of these members is also the order in
        // which the buttons join their rows. Moving a member moves its button on the screen.
        return root.Add(new ArtifactEquipDialogView
        {
            backgroundView = background,
            pedestal = statue,
            closeButton = scene.BackButton().Tagged("leave-artifacts"),
            titleText = scene.Text("", TextStyles.Title(44)).Aligned(Align.Start).AutoSize(18).TopLeft(236, 62, x: 104, y: 17).AtWindowEdge(),
            artifactSlotsDisplayView = Slots(slots, [ArtifactType.Weapon, ArtifactType.Helmet, ArtifactType.Shield],
                [ArtifactType.Gauntlets, ArtifactType.Chestplate, ArtifactType.Boots]),
            accessorySlotsDisplayView = Slots(slots, [ArtifactType.Ring, ArtifactType.Amulet, ArtifactType.Banner], []),
            equippedArtifactDetailsView = equipped,
            notEquippedContainer = empty.Object,
            notEquippedIcon = empty.Icon("weapon", 110).Move(y: 40),
            notEquippedText = empty.Text("", TextStyles.Quiet(25)).Wrapped().Center(ArtifactDetailsDisplayView.Width - 40, 70, y: -62),
            compareHint = hint.Object,
            selectedArtifactDetailsView = ArtifactDetailsDisplayView.Build(cards).Tagged("chosen-piece"),
            sellEmptyText = cards.Text("", TextStyles.Quiet(27)).Wrapped().Center(InnerWidth - 60, 160),
            bagText = tools.Text("", TextStyles.Strong(25)).Aligned(Align.Start).AutoSize(15).Left(205, ToolsHeight, x: 6),
            buyBackButton = right.ActionButton("HeroCard.BuyBack", Palette.Blue, textSize: 22).Center(190, 52),
            buyBackInfoButton = right.IconButton("info", Palette.Slate, iconSize: 34).Center(56, 52),
            artifactSetsButton = Tool("Sets", "album", Palette.Slate, "HeroCard.Artifacts.Filter.Sets"),
            getMoreButton = Tool("GetMore", "plus", Palette.Green, "General.GetMore"),
            expandCollapseButton = Tool("Collapse", "sort", Palette.Slate, "HeroCard.Artifacts.FoldSets"),
            sellStateButton = Tool("SellSome", "trash", Palette.Slate, "HeroCard.Artifacts.Sell"),
            selectAllArtifactsButton = Tool("SelectAll", "tick", Palette.Slate, "HeroCard.Artifacts.SelectAll"),
            picker = ArtifactPickerView.Build(list, root).Tagged("artifact-bag"),
            autoEquipButton = bar.ActionButton("HeroCard.Artifacts.AutoEquip", Palette.Slate, textSize: 30, icon: "auto").Center(0, BarHeight).Grows(),
            removeAllButton = bar.ActionButton("HeroCard.Artifacts.UnequipAll", Palette.Slate, textSize: 26).Center(0, BarHeight).Grows(),
            actionButton = bar.ActionButton("", Palette.Yellow, textSize: 42).AsDefault().Center(0, BarHeight).Grows(1.3f).Tagged("put-on"),
            sellCancelButton = bar.ActionButton("General.Back", Palette.Slate, textSize: 30).Center(0, BarHeight).Grows(),
            sellConfirmButton = bar.ActionButton("", Palette.Green, textSize: 38).Irreversible().Center(0, BarHeight).Grows(2.2f),
        });

        // Adds a button to the right-hand tool row at the moment of the call. `text` is a
        // localization key, while `name` becomes the name of the scene object.
        ActionButton Tool(string name, string icon, Art.RgbColor rgbColor, string text)
        {
            var button = right.IconButton(icon, rgbColor, iconSize: 33).Center(56, 52).Named(text);
            button.Object.Name = name;
            return button;
        }
    }

    /// Adds the artifact slots to the left and to the right of the hero.
    static ArtifactSlotsDisplayView Slots(ISceneElement parent, ArtifactType[] left, ArtifactType[] right)
    {
        // Both sides share this container, so the view can hide all slots of one set by
        // deactivating a single object. Artifacts and accessories each get their own container
        // over the same area.
        var places = parent.Child("Places").Fill();
        return places.Add(new ArtifactSlotsDisplayView { artifactSlotViews = [.. Side(isRight: false, left), .. Side(isRight: true, right)] });

        CharacterArtifactSlotView[] Side(bool isRight, ArtifactType[] types)
        {
            // The left side spans 0 to .34 of the width and the right side .66 to 1, which keeps
            // the middle .32 free for the hero. A side without types is still created, but stays
            // empty.
            var side = places.Child(isRight ? "Right" : "Left").Share(isRight ? 1 - SideShare : 0, isRight ? 1 : SideShare);
            side.Add(new ArtifactSlotsLayout(isRight, SlotSize));
            return [.. types.Select(type => CharacterArtifactSlotView.Build(side, type, SlotSize))];
        }
    }
}
