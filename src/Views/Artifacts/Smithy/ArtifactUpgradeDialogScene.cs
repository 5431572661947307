/*
 * Builds the artifact upgrade dialog in one pass and hands its elements to an
 * ArtifactUpgradeDialogView, which fills them and reacts to their buttons. Six rows share one
 * layout: the level, the main stat and four sub-stats. Below them come a strip for messages and a
 * bar with the action buttons. Texts left empty here get their content from the view at run time.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Artifacts.Pieces;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Tutorials.Tags;

namespace Game.Artifacts.Smithy;

public static class ArtifactUpgradeDialogScene
{
    public const string Name = "ArtifactUpgradeDialogScene";

    const float Width = 650, Height = 940, Middle = -36, InnerWidth = 590, RowGap = 8, RowsTop = 350;
    /// <summary>
    /// All sub-stat rows are built at once, since the view only refills rows and never adds any.
    /// </summary>
    const int SubStats = 4;

    [SceneBuilder(Name)]
    public static ArtifactUpgradeDialogView Build(SceneObject root)
    {
        root.BlurBehind();
        root.CurrencyPanel(right: [TopPanelCurrency.Gold]);
        var dialog = root.Dialog("", Width, Height, out var title).Move(y: Middle);
        var bar = dialog.Row(spacing: 12).Bottom(InnerWidth, 112, y: 36);
        // Both messages share this column, and the view switches the advice off when there is
        // none. The strip starts at 152, just above the button bar, which ends at 36 + 112 = 148.
        var outlook = dialog.Child("Outlook").Add(new Column { FitsContent = false, Align = Align.Middle }).Bottom(InnerWidth, 68, y: 152);

        return root.Add(new ArtifactUpgradeDialogView
        {
            titleText = title,
            closeButton = dialog.CloseButton().Tagged("leave-anvil"),
            anvil = AnvilView.Build(dialog, InnerWidth).Top(y: 68),
            levelRow = Row(0),
            primaryRow = Row(1).Tagged("what-a-blow-brings"),
            subStatRows = [.. Enumerable.Range(2, SubStats).Select(Row)],
            primaryStatInfoButton = dialog.InfoButton("PrimaryStatInfoButton").TopRight(x: -24, y: RowsTop + Step(1) + 3),
            subStatInfoButton = dialog.InfoButton("SubStatInfoButton").TopRight(x: -24, y: RowsTop + Step(2) + 3),
            levelUnlockText = outlook.Text("", TextStyles.Strong(24)).AutoSize(15).Center(InnerWidth, 33),
            adviceText = outlook.Text("", TextStyles.Strong(24) with { Color = Palette.Worse }).AutoSize(15).Center(InnerWidth, 33),
            bottomActionsContainer = bar.Object,
            upgradeButton = bar.ActionButton("HeroCard.Artifacts.Upgrade", Palette.Green, textSize: 32).Center(0, 112).Grows().Tagged("strike"),
            autoUpgradeButton = bar.CappedButton("", "", Palette.Yellow, textSize: 32).Center(0, 112).Grows(),
            autoUpgradeOptionsButton = Options(),
            autoUpgradeContent = ArtifactAutoUpgradeContent.Build(root, bottom: Middle - Height / 2 + 150),
        });

        ActionButton Options()
        {
            var button = bar.IconButton("arrow", Palette.Slate, iconSize: 36).Center(72, 112);
            button.Icon.Rotated(-90);
            button.Object.Name = "AutoUpgradeOptions";
            return button;
        }

        ModifierUpgradeDisplayItemView Row(int index) => ModifierUpgradeDisplayItemView.Build(dialog).Top(x: -24, y: RowsTop + Step(index));
        // Each row starts one row height plus 8 after the last. The info buttons use Step(1) and
        // Step(2), so they stay beside the main stat and the first sub-stat if the row height
        // changes.
        static float Step(int index) => index * (ModifierUpgradeDisplayItemView.Height + RowGap);
    }
}
