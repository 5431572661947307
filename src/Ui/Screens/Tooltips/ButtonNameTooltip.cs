using Engine;
using Engine.Input;
using Game.Kit;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// Tells what a mere picture is called, where the mouse rests.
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
    /// For a button that shows no word.
    public static T Named<T>(this T button, string text) where T : Button => button.Named(() => text.Translate());

    /// Asked whenever the card comes. None where there is nothing to tell.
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

    /// Whoever stands in it, unless nobody has met him yet.
    public static HeroCell Named(this HeroCell cell)
    {
        cell.Button.Named(() => cell.IsUnknown ? null : cell.Character?.DisplayName);
        return cell;
    }
}
