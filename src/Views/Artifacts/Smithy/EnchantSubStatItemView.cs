using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Artifacts.Pieces;
using Game.Kit;
using Game.Kit.Surfaces;
using Infrastructure.Waiting;
using SkiaSharp;

namespace Game.Artifacts.Smithy;

/// The animation after the player has applied a glyph, an item that improves an artifact's sub-stat.
public enum EnchantAnimationKind
{
    FirstEnchant = 0,
    Enchant = 1,

    /// The glyph hasn't improved the artifact's stat, but the player has more glyphs of this kind.
    FailHasMoreGlyphs = 2,
    FailNoMoreGlyphs = 3,
}

/// Animates the result of applying a glyph to a sub-stat: a glow for the sub-stat's first glyph, a rising number for an improvement, shaking for a failure,
/// and a grey row if the player has no more glyphs of this kind.
public sealed class EnchantSubStatItemView : Component
{
    const float Seconds = 1.1f, Rise = 46, Shake = 9;

    static readonly Curve seen = new((0, 0), (.12f, 1), (.7f, 1), (1, 0)), flash = new((0, 0), (.15f, .85f), (1, 0));
    Vector2? place;
    int run;

    public required ModifierUpgradeDisplayItemView row { get; init; }
    public required Label receivedValueText { get; init; }

    /// The glow over the whole row of an artifact's stat when a glyph is applied.
    public required SpriteGraphic glow { get; init; }

    public static EnchantSubStatItemView Build(ModifierUpgradeDisplayItemView row) => row.Object.Add(new EnchantSubStatItemView
    {
        row = row,
        glow = row.Paint(new RowBackground(RowState.Mine)).Fill().Hidden(),
        receivedValueText = row.Text("", TextStyles.Bright(34)).Center(200, 44).Hidden(),
    });

    public void SetRecievedValueText(string? text) => receivedValueText.Text = text ?? "";

    public void Play(EnchantAnimationKind kind)
    {
        ResetToDefault();
        if (!IsOn) return;
        var mine = run;
        var isBetter = kind is EnchantAnimationKind.FirstEnchant or EnchantAnimationKind.Enchant;
        var home = Object.Position;
        place = home;
        receivedValueText.Style = receivedValueText.Style with { Color = isBetter ? Palette.Yellow : Palette.Lilac };
        receivedValueText.Object.SetActive(true);
        glow.Object.SetActive(kind == EnchantAnimationKind.FirstEnchant);
        row.background.Grey(kind == EnchantAnimationKind.FailNoMoreGlyphs);
        if (isBetter) row.PulseGlyphValue();
        AnimationUtils.Over(Seconds, share =>
        {
            if (mine != run) return;
            receivedValueText.Object.Position = new(0, (isBetter ? Rise : -Rise / 3) * Curve.Soft.At(share));
            receivedValueText.Tint = White(seen.At(share));
            glow.Tint = White(flash.At(share));
            if (!isBetter) Object.Position = home + new Vector2(Shake * MathF.Sin(share * 40) * Math.Max(0, 1 - share * 2.5f), 0);
            if (share >= 1) ResetToDefault();
        }, DestroyToken, unscaled: true).Forget();
    }

    public void ResetToDefault()
    {
        run++;
        if (place is { } home) Object.Position = home;
        place = null;
        receivedValueText.Hidden();
        glow.Hidden();
        row.background.Grey(false);
    }

    static SKColor White(float opacity) => SKColors.White.WithAlpha((byte)(255 * opacity));
}
