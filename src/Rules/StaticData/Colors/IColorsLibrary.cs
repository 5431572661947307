using Game.Characters;

namespace Game.StaticData.Colors;

/// Screens and texts name their colours here. A name that nobody knows is black.
public interface IColorsLibrary
{
    RgbaColor GetColor(string colorName);

    /// Puts the colours themselves where a text names them, as in "<color=colorlib:text-red>".
    string ApplyColors(string text);

    RgbaColor ColorForRarity(ObjectRarity characterRarity);
}
