using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Infrastructure.Formatting;

namespace Game.GetMore;

/// One size of a potion or rune in the dialog for exchanging smaller ones for larger ones. Changes of its amount are animated.
public sealed class MixerItemPicker : Component, IUpdate
{
    const float RollSpeed = 12;

    int amount;
    float rolled;

    public required Button button { get; init; }
    public required SceneObject outline { get; init; }
    public required SpriteGraphic potionImage { get; init; }
    public required Label potionsAmountText { get; init; }

    /// Creates the card for potions or runes of one size in the exchange. It measures 168 × 190.
    public static MixerItemPicker Build(ISceneElement parent)
    {
        var card = parent.Card().Center(168, 190);
        return card.Object.Add(new MixerItemPicker
        {
            outline = card.ChosenRing().Object,
            potionImage = card.Icon("potion", 118).Top(y: 12),
            potionsAmountText = card.Text("", TextStyles.Strong(32)).AutoSize(20).Bottom(150, 46, y: 12),
            button = card.Clickable(),
        });
    }

    public void Show(int amount, bool isSelected, RgbColor? color)
    {
        this.amount = amount;
        outline.SetActive(isSelected);
        potionsAmountText.Style = TextStyles.Strong(32) with { Color = color ?? Palette.Reading };
    }

    /// Shows the current amount immediately instead of counting up or down to it. Called when the dialog switches to other potions or runes.
    public void SkipAnimation() => Write(amount);

    public void Update()
    {
        if (rolled == amount) return;
        var next = float.Lerp(amount, rolled, MathF.Exp(-RollSpeed * Loop.UnscaledDelta));
        Write(Math.Abs(next - amount) < .5f ? amount : next);
    }

    void Write(float now)
    {
        rolled = now;
        potionsAmountText.Text = ((int)MathF.Round(now)).ToGameString();
    }
}
