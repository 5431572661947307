using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Widgets.Pictures;

/// The name of a rarity on its colour.
public sealed class RarityLabel : Component
{
    [Inject] readonly IColorsLibrary colorsLibrary = null!;

    public required Graphic rarityBackground { get; init; }

    /// In capitals, if its style wants them.
    public required Label rarityTitle { get; init; }

    public void Refresh(ObjectRarity rarity)
    {
        rarityBackground.Tint = colorsLibrary.ColorForRarity(rarity).ToPaint().WithAlpha(rarityBackground.Tint.Alpha);
        rarityTitle.Text = rarity.Translate();
    }
}
