using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.Characters;

namespace Game.Artifacts.Pieces;

/// A stat of an artifact with its bonus from glyphs. A click explains the stat.
public class ModifierDisplayItemView : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    CharacterStatType? stat;

    public required SpriteGraphic icon { get; init; }
    public required Label nameText { get; init; }
    public required Label valueText { get; init; }
    public required Button button { get; init; }

    /// The background that highlights an artifact's main stat.
    public required SpriteGraphic highlightImage { get; init; }

    /// The bonus that glyphs have added to this stat of the artifact. Null if the row has no room for it.
    public Label? glyphEnchantText { get; init; }

    /// Creates the row. Its clickable area is a little higher than the row itself, so that it is easier to hit.
    public static ModifierDisplayItemView Build(ISceneElement parent, float width)
    {
        var row = parent.Child("Modifier").Center(width, 32);
        var area = row.Child("Line").Add(new TouchArea()).Center(width, 40);
        return row.Add(new ModifierDisplayItemView
        {
            highlightImage = row.Paint(new IconBackground(Palette.ParchmentLow)).Fill().Hidden(),
            button = area.Touchable().WithClickSound().WithHoverTooltip(),
            icon = row.Icon("attack", 28).Left(x: 5),
            nameText = row.Text("", TextStyles.Quiet(20)).Aligned(Align.Start).AutoSize(12).Left(width * .43f, 30, x: 37),
            valueText = row.Text("", TextStyles.Strong(22)).Aligned(Align.End).AutoSize(13).Right(width * .24f, 30, x: -width * .17f - 10),
            glyphEnchantText = row.Text("", TextStyles.Strong(19) with { Color = Palette.Better }).Aligned(Align.End).AutoSize(11)
                .Right(width * .17f, 30, x: -4),
        });
    }

    public void Init(CharacterModifier modifier, bool isHighlighted)
    {
        highlightImage.Object.SetActive(isHighlighted);
        valueText.Text = $"+{ValueOf(modifier)}";
        stat = modifier.ModifierType.ToStatType();
        if (stat is not { } known)
        {
            VududuzLogger.LogReportedError($"Unhandled modifier type: {modifier.ModifierType}");
            return;
        }
        icon.ShowIcon(CharacterStatsConfig.GetStatSprite(known)!);
        nameText.Text = CharacterCard.StatToShortString(known) + (modifier.Upgrades > 0 ? $" (+{modifier.Upgrades})" : "");
    }

    /// Shows how much glyphs have added to this stat of an artifact. Null hides it.
    public void SetGlyphEnchant(string? deltaText)
    {
        glyphEnchantText?.Text = deltaText ?? "";
        glyphEnchantText?.Object.SetActive(!string.IsNullOrEmpty(deltaText));
    }

    protected static string ValueOf(CharacterModifier modifier, float? overrideValue = null, int decimalPlaces = 1)
        => GameConsts.AbilityDesc.Modifiers.GetValueTextForModifier(modifier, overrideValue, 1, decimalPlaces);

    /// Shows something that isn't a stat, such as the artifact's level. `sign` is the name of its icon.
    protected void ShowOther(string sign, string name, string value)
    {
        stat = null;
        highlightImage.Hidden();
        icon.ShowIcon(sign);
        (nameText.Text, valueText.Text) = (name, value);
    }

    protected override void OnCreate() => button.Clicked += () =>
    {
        if (stat is { } known) tooltips.ShowTooltipUsingPayload(tooltips.CreatePayloadForStat(known, icon.Picture, Object));
    };
}
