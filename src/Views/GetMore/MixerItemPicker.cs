using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Infrastructure.Formatting;

namespace Game.GetMore;

/// A vessel of the mixer, and what it holds.
public sealed class MixerItemPicker : Component
{
    public required Button button { get; init; }
    public required SceneObject outline { get; init; }
    public required Painting potionImage { get; init; }
    public required Label potionsAmountText { get; init; }

    /// 168 wide and 190 high.
    public static MixerItemPicker Build(IPlaced at)
    {
        var card = at.Card().Center(168, 190);
        return card.Object.Add(new MixerItemPicker
        {
            outline = card.ChosenRing().Object,
            potionImage = card.Icon("potion", 118).Top(y: 12),
            potionsAmountText = card.Text("", Letters.Strong(32)).AutoSize(20).Bottom(150, 46, y: 12),
            button = card.Clickable(),
        });
    }

    public void Show(int amount, bool isSelected, Tone? color)
    {
        outline.SetActive(isSelected);
        potionsAmountText.Text = amount.ToGameString();
        potionsAmountText.Style = Letters.Strong(32) with { Color = color ?? Palette.Reading };
    }
}
