using Engine;
using Engine.Input;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Widgets.FloatingLabels;

public static class TextFieldFilterExtensions
{
    /// Only allows supported characters in a text that other players will read. Names (isNameInput) allow fewer of them than other texts. If the player types
    /// another one, a message lists the allowed ones.
    public static void AllowSupportedCharacters(this TextField field, IQuickLabelPopper labels, bool isNameInput)
    {
        field.Accepts = character => field.IsPassword || field.IsMultiline && character == '\n' || character.IsCharInputSupported(isNameInput);
        field.Refused += () =>
        {
            var above = field.GetCenterWorldPoint() with { Y = field.Bounds.Max.Y };        // above the field, so that its text stays readable
            labels.PopQuickLabel(field, "General.LettersAllowed".Translate(("signs", StringExtensionMethods.SupportedPunctuation(isNameInput))),
                playSound: false, above);
        };
    }
}
