/*
 * Translates the data of a button into the colour, text, price and size of a real one.
 */
using Game.Art;
using Game.Kit;

namespace Game.Completion.Actions;

public static class ButtonDataExtensions
{
    public static RgbColor GetColor(this ButtonData data) => data.ColorPreset switch
    {
        ButtonColorPreset.Positive => Palette.Green,
        ButtonColorPreset.LightNeutral => Palette.Blue,
        _ => Palette.Slate,
    };

    public static void ApplyToButton(this ButtonData data, ActionButton button, float? fontSizeIfNotSet = null)
    {
        button.Text = data.LeftText;
        // The button's own size wins over the fallback; without either, the style stays as it is.
        // The icon grows along: size 20 gives an icon of 28.
        if ((data.FontSize ?? fontSizeIfNotSet) is { } size)
        {
            button.Label.Style = button.Label.Style with { Size = size };
            button.Icon.Object.SizeDelta = new(size * 1.4f);
        }
        button.Color = data.GetColor();
        button.ShowPrice(data.Image, data.RightText);
        button.IsLoading = data.IsLoading;
    }
}
