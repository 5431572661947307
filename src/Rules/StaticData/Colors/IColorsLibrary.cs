using Game.Characters;

namespace Game.StaticData.Colors;

/// The colours for screens and texts, by name. Unknown names result in black.
public interface IColorsLibrary
{
    RgbaColor GetColor(string colorName);

    /// Replaces colour names in a text's markup, such as "<color=colorlib:text-red>", with their values.
    string ApplyColors(string text);

    RgbaColor ColorForRarity(ObjectRarity characterRarity);
}
