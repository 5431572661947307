/*
 * Builds the dialog for applying glyphs, and connects its parts to ArtifactEnchantDialogView,
 * which fills them with data. The main stat and the four sub-stats are rows at a fixed distance,
 * computed by Step, and the info buttons and the glyph picker are placed by the same steps. What
 * belongs to the unlocked feature is in the content object, which the view hides as a whole; the
 * text for the locked state and the effects are outside of it.
 */
using Engine;
using Engine.Building;
using Engine.Particles;
using Game.Artifacts.Pieces;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Artifacts.Smithy;

public static class ArtifactEnchantDialogScene
{
    public const string Name = "ArtifactEnchantDialogScene";

    const float Width = 650, Height = 950, InnerWidth = 590, RowGap = 4, RowsTop = 204;
    const int SubStats = 4;

    /// <summary>
    /// Sparks for a success: they fly fast in different directions and shrink to nothing.
    /// </summary>
    static readonly ParticleEmitterConfig flare = new()
    {
        Burst = 20,
        Life = new(.4f, .9f),
        Speed = new(90, 320),
        Size = new(.4f, 1),
        Spin = new(-200, 200),
        Growth = new((0, 1), (1, 0))
    };

    /// <summary>
    /// Crumbs for a glyph without effect: slower than the sparks, pulled down by gravity, and
    /// fading out while they shrink to .3 of their size.
    /// </summary>
    static readonly ParticleEmitterConfig crumbs = new()
    {
        Burst = 14,
        Life = new(.5f, .9f),
        Speed = new(20, 110),
        Size = new(.3f, .7f),
        Gravity = 320,
        Growth = new((0, 1), (1, .3f)),
        Opacity = new((0, 1), (1, 0)),
    };

    [SceneBuilder(Name)]
    public static ArtifactEnchantDialogView Build(SceneObject root)
    {
        root.BlurBehind();
        root.CurrencyPanel(right: [TopPanelCurrency.Gold]);
        var dialog = root.Dialog("", Width, Height, out var title).Move(y: -36);
        var content = dialog.Child("Content").Fill();
        var primary = Row(0);
        // Sub-stats take the steps 1 to 4, below the main stat at step 0. The array itself starts
        // at 0, so sub-stat 0 is at step 1. The result animations are built from these rows in the
        // same order, and the view relies on equal indices.
        ModifierUpgradeDisplayItemView[] rows = [.. Enumerable.Range(1, SubStats).Select(Row)];

        return root.Add(new ArtifactEnchantDialogView
        {
            titleText = title,
            closeButton = dialog.CloseButton(),
            contentRoot = content,
            lockedText = dialog.Text("", TextStyles.Quiet(30)).Wrapped().Center(InnerWidth - 40, 160).Hidden(),
            artifactDisplayView = ArtifactDisplayWithBottomTextView.Build(content, size: 116, textWidth: 300).Top(y: 72),
            primaryRow = primary,
            subStatRows = rows,
            subStatResults = [.. rows.Select(EnchantSubStatItemView.Build)],
            primaryStatInfoButton = content.InfoButton("PrimaryStatInfoButton").TopRight(x: -24, y: RowsTop + 4),
            subStatInfoButton = content.InfoButton("SubStatInfoButton").TopRight(x: -24, y: RowsTop + Step(1) + 4),
            glyphPicker = GlyphPickerView.Build(content, InnerWidth).Top(y: RowsTop + Step(SubStats + 1) + 10),
            rangePreviewText = content.Text("", TextStyles.Strong(23)).Wrapped().AutoSize(14).Bottom(InnerWidth, 42, y: 154),
            enchantButton = content.ActionButton("Glyphs.ButtonEnchant", Palette.Purple, textSize: 38).Bottom(InnerWidth, 108, y: 38),
            flyingGlyph = dialog.Icon("glyph", 62).Hidden(),
            sparkles = dialog.Child("Flare").Center(0, 0)
                .Add(new Emitter(flare) { Picture = new IconPicture("star"), PictureSize = new(26), IsUnscaled = true, PlaysOnEnable = false }),
            dust = dialog.Child("Dust").Center(0, 0)
                .Add(new Emitter(crumbs)
                {
                    Picture = new IconPicture("glyph", IsSpent: true),
                    PictureSize = new(20),
                    IsUnscaled = true,
                    PlaysOnEnable = false
                }),
        });

        ModifierUpgradeDisplayItemView Row(int index) => ModifierUpgradeDisplayItemView.Build(content).Top(x: -24, y: RowsTop + Step(index));
        // The distance from the first row to the top of a row. Step(SubStats + 1) is thus the
        // first free place below the last sub-stat, where the glyph picker begins.
        static float Step(int index) => index * (ModifierUpgradeDisplayItemView.Height + RowGap);
    }
}
