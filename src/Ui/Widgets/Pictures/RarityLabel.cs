using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Widgets.Pictures;

/// A label with the name of a rarity, on a background in its colour.
public sealed class RarityLabel : Component
{
    [Inject] readonly IColorsLibrary colorsLibrary = null!;

    public required Graphic rarityBackground { get; init; }

    /// The label for the rarity's name. Set Capitals in its style to show the name in capitals.
    public required Label rarityTitle { get; init; }

    public void Refresh(ObjectRarity rarity)
    {
        rarityBackground.Tint = colorsLibrary.ColorForRarity(rarity).ToSkColor().WithAlpha(rarityBackground.Tint.Alpha);
        rarityTitle.Text = rarity.Translate();
    }
}
