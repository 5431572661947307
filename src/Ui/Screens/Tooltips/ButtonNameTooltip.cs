using Engine;
using Engine.Input;
using Game.Kit;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// Shows a tooltip with the name of a button that has no text while the mouse rests on it. None if `name` returns null.
sealed class ButtonNameTooltip(Button button, Func<string?> name) : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    protected override void OnCreate() => button.WithHoverTooltip(() =>
    {
        if (name() is { } title) tooltips.ShowTooltipUsingPayload(new(Object, new() { Title = title, AllowHeaderDivider = false, IsPassing = true }));
    });
}

public static class ButtonNameTooltipExtensions
{
    /// Shows a name while the mouse rests on the button. For buttons without text.
    public static T Named<T>(this T button, string text) where T : Button => button.Named(() => text.Translate());

    /// Shows a name while the mouse rests on the button. The function is called each time. If it returns null, no tooltip is shown.
    public static T Named<T>(this T button, Func<string?> name) where T : Button
    {
        button.Object.Add(new ButtonNameTooltip(button, name));
        return button;
    }

    public static Toggle Named(this Toggle toggle, string text)
    {
        toggle.Object.Get<Button>()!.Named(text);
        return toggle;
    }

    /// Shows the character's name, unless the player hasn't met it yet.
    public static HeroCell Named(this HeroCell cell)
    {
        cell.Button.Named(() => cell.IsUnknown ? null : cell.Character?.DisplayName);
        return cell;
    }
}
