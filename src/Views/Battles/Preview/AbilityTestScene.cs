/*
 * Builds the scene in which an author picks an actor, a target and an ability, and plays it. Build
 * sets up the board, then a canvas with two character pickers at the top and a control panel at
 * the bottom, and passes the controls to one BattlePreviewUI. BattlePreviewEngine joins it on the
 * same root. Item serves both the selected entry of a picker and the rows of its list.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Board;
using Game.Battles.Hud.Abilities;
using Game.Battles.Surfaces;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Lists;

namespace Game.Battles.Preview;

/// A tool for authors of abilities. Plays any ability as often as needed.
public static class AbilityTestScene
{
    public const string Name = "BattlePreviewScene";
    const int AbilitySlots = 6;
    /// <summary>
    /// Shared by the lists of both pickers. The row height comes from CharacterPicker, so change it
    /// there.
    /// </summary>
    static readonly TemplateInstantiator<Component> row = new(root => Item(root.DockTop(CharacterPicker.itemHeight)));

    [SceneBuilder(Name)]
    public static BattlePreviewUI Build(SceneObject root)
    {
        root.BattleMap();
        var screen = root.Child("Screen").Fill().OnCanvas(SortingLayer.UI);
        screen.Paint(new HudEdgeShade(IsAbove: true)).DockTop(160);
        screen.Icon("attack", 40).Top(y: 40);

        var panel = screen.Paint(new BattlePanelBackground()).BlockTouches().Bottom(688, 420, y: 17);
        var description = panel.Object.Add(new PreviewAbilityDescription
        {
            abilityName = panel.Text("", TextStyles.Title(30)).Aligned(Align.Start).Shortened().Top(632, 40, y: 18),
            descriptionText = panel.Text("", TextStyles.Light(22)).Rich().Wrapped().AutoSize(16).Aligned(Align.Start, Align.Start).Top(632, 104, y: 62),
        });
        // The three buttons fill the 688 wide panel with gaps of 14: speed from 28 to 158, refresh
        // from 172 to 272, play from 286 to 660.
        var speed = panel.ActionButton("x1", Palette.Slate, textSize: 28).BottomLeft(130, 88, x: 28, y: 24);
        speed.Object.Add(new TimeScaleButton { button = speed });

        // Covered matches the layout: the pickers reach down to 24 + 72 = 96, within 100, and the
        // panel reaches up to 17 + 420 = 437, within 440. Adjust it when either is moved or
        // resized.
        var view = root.Add(new BattlePreviewUI
        {
            abilityDescription = description,
            abilitySelectionPanel = panel.Child("AbilityRoom").Bottom(632, 104, y: 138).AbilityPanel(AbilitySlots, size: 104),
            refreshButton = panel.IconButton("auto", Palette.Slate, iconSize: 46).BottomLeft(100, 88, x: 172, y: 24),
            playButton = panel.ActionButton("BattlePreview.Play", Palette.Yellow).AsDefault().BottomRight(374, 88, x: -28, y: 24),
            actorPicker = screen.Picker(x: -188),
            targetPicker = screen.Picker(x: 188),
            Covered = new(Top: 100, Bottom: 440),
        });
        root.Add(new BattlePreviewEngine());
        return view;
    }

    static CharacterPicker Picker(this SceneObject screen, float x)
    {
        var picker = screen.Child("Picker").Top(320, 72, x, y: 24);
        // The list hangs below the picker and starts hidden. It is 336 wide, so at x = -188 and
        // 188 the two lists stay 40 apart when both are open.
        var choice = picker.DarkPanel().BlockTouches().Below(336, 540, gap: 8).Hidden();
        // The search field ends at 18 + 64 = 82, so the list starts at 92 and keeps 540 - 92 - 20
        // = 428 of height.
        return picker.Add(new CharacterPicker
        {
            selectedItem = Item(picker.Child("Selected").Fill()),
            selectStateContainer = choice.Object,
            searchField = choice.WritingField("BattlePreview.Search").Top(304, 64, y: 18),
            characterListView = choice.SmartScroll(spacing: 6, row).FullHeight(304, top: 92, bottom: 20),
        });
    }

    /// <summary>
    /// Has to fit two widths, 320 as the selected entry and 304 as a list row. The icon ends at 60
    /// and the name spans 68 to 292, so both have room.
    /// </summary>
    static CharacterPickerItem Item(SceneObject root)
    {
        var plate = root.Paint(new RowBackground(default)).Fill();
        return root.Add(new CharacterPickerItem
        {
            button = plate.Clickable(),
            characterImage = plate.Icon("help", 50).Left(x: 10),
            characterNameText = plate.Text("", TextStyles.Strong(24)).Aligned(Align.Start).Shortened().Left(224, 40, x: 68),
        });
    }
}
