using Engine;
using Engine.Input;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Widgets.FloatingLabels;

public static class TextFieldFilterExtensions
{
    /// For what everybody will read. Whoever writes "ü" is told which letters there are.
    public static void AllowSupportedCharacters(this TextField field, IQuickLabelPopper labels, bool isNameInput)
    {
        field.Accepts = sign => field.IsSecret || field.HasLines && sign == '\n' || sign.IsCharInputSupported(isNameInput);
        field.Refused += () =>
        {
            var above = field.GetCenterWorldPoint() with { Y = field.Bounds.Max.Y };        // what is written stays readable
            labels.PopQuickLabel(field, "General.LettersAllowed".Translate(("signs", StringExtensionMethods.SupportedSigns(isNameInput))),
                playSound: false, above);
        };
    }
}
