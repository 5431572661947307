using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.Flights;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Pieces;

/// A stat of an artifact with its current value and that after an upgrade.
public sealed class ModifierUpgradeDisplayItemView : ModifierDisplayItemView
{
    public const float Width = 540, Height = 54;

    Vector2? place;

    public required SpriteGraphic background { get; init; }
    public required SpriteGraphic separator { get; init; }
    public required Label upgradedValueText { get; init; }
    public required Label extraText { get; init; }

    public static ModifierUpgradeDisplayItemView Build(ISceneElement parent)
    {
        var row = parent.ListRow(Height).Center(Width, Height);
        return row.Object.Add(new ModifierUpgradeDisplayItemView
        {
            background = row,
            highlightImage = row.ChosenRing(roundness: 22).Hidden(),
            button = row.Touchable().WithClickSound().WithHoverTooltip(),
            icon = row.Icon("up", 38).Left(x: 9, y: 2),
            nameText = row.Text("", TextStyles.Body(24)).Wrapped().Aligned(Align.Start).AutoSize(13).Left(142, 46, x: 60, y: 2),
            valueText = row.Text("", TextStyles.Strong(26)).Aligned(Align.End).AutoSize(14).Left(92, 46, x: 208, y: 2),
            glyphEnchantText = row.Text("", TextStyles.Strong(21) with { Color = Palette.Better })
                .Rich().Aligned(Align.Start).AutoSize(12).Left(74, 46, x: 310, y: 2),
            separator = row.Icon("arrow", 20).Center(x: 47, y: 2).Mirrored(),
            upgradedValueText = row.Text("", TextStyles.Strong(26) with { Color = Palette.Better }).AutoSize(14),
            extraText = row.Text("", TextStyles.Quiet(18)).AutoSize(11).Right(116, 46, x: -6, y: 2),
        });
    }

    /// Shows a stat with its current value, its value after an upgrade, and the highest possible one if it is given. upgradedValue is null if the stat can't
    /// be improved.
    public void InitModifier(CharacterModifier modifier, float? upgradedValue = null, float? maxValue = null)
    {
        Init(modifier, isHighlighted: false);
        SetGlyphEnchant(null);
        ShowNext(upgradedValue is null ? null : $"+{ValueOf(modifier, upgradedValue)}",
            maxValue is null ? null : UpgradeDialog.GetMaxValueExtraText(ValueOf(modifier, maxValue, decimalPlaces: 0)));
    }

    /// Shows what the selected glyph, an item that improves artifacts, can add to this stat. rangeText contains the possible values, currentEnchantDelta the
    /// bonus from earlier glyphs. isMax is true if that bonus can't grow any more.
    public void InitModifierForGlyphPreview(CharacterModifier modifier, string? currentEnchantDelta, bool isMax, string? rangeText, bool isHighlighted)
    {
        Init(modifier, isHighlighted);
        SetGlyphEnchant(currentEnchantDelta);
        var full = isMax ? $"[{"General.Max".Translate().InCapitals()}]" : null;
        glyphEnchantText!.Style = glyphEnchantText.Style with { Color = isMax ? Palette.Yellow.Dark(.2) : Palette.Better };
        ShowNext(rangeText, full);
        upgradedValueText.Right(112, 46, x: -12, y: 2);
        upgradedValueText.Style = upgradedValueText.Style with { Color = Palette.Quiet };      // less prominent than the bonus that was already received
        separator.Hidden();
    }

    public void InitLevel(int currentLevel, bool shouldShowNextLevel)
    {
        ShowOther("up", GameConsts.GeneralStrings.LevelShort, $"{currentLevel}");
        SetGlyphEnchant(null);
        ShowNext(shouldShowNextLevel ? $"{currentLevel + 1}" : null, UpgradeDialog.MaxLevelExtraText);
    }

    /// Shows that the artifact gets a new sub-stat at a later level. isUnlockedNow is true if the selected upgrade reaches that level.
    public void InitFutureModifier(int unlockLevel, bool isUnlockedNow)
    {
        ShowOther("plus", "General.NewSubStat".Translate(), $"{GameConsts.GeneralStrings.LevelShort} {unlockLevel}");
        SetGlyphEnchant(null);
        ShowNext(isUnlockedNow ? "HeroCard.Artifacts.Unlock".Translate() : null, extra: null);
        background.Show(new RowBackground(RowState.Taken));
        valueText.Style = valueText.Style with { Color = Palette.Quiet };
    }

    /// Animates the value of an artifact's stat after an upgrade.
    public void PulseValue() => Pulse(valueText);
    public void PulseGlyphValue() => Pulse(glyphEnchantText!);

    /// Animates the row of an artifact's stat after the stat was unlocked or improved.
    public void SlideIn()
    {
        if (!IsOn) return;
        place ??= Object.Position;
        AnimationUtils.Over(.35f, share => Object.Position = place.Value + new Vector2(70 * (1 - Curve.Soft.At(share)), 0),
            DestroyToken, unscaled: true).Forget();
        PulseValue();
    }

    void Pulse(Label number)
    {
        if (number.IsOn) ImpactScaleTween.Of(number.Object).Hit(1.45f).Forget();
    }

    void ShowNext(string? next, string? extra)
    {
        background.Show(new RowBackground(RowState.Open));
        valueText.Style = valueText.Style with { Color = Palette.Reading };
        separator.Object.SetActive(next is not null);
        upgradedValueText.Object.SetActive(next is not null);
        extraText.Object.SetActive(extra is not null);
        upgradedValueText.Right(76, 46, x: -130, y: 2);
        (upgradedValueText.Text, extraText.Text) = (next ?? "", extra ?? "");
    }
}
