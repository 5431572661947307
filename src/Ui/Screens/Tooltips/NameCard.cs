using Engine;
using Engine.Input;
using Game.Kit;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// Tells what a mere picture is called, where the mouse rests.
sealed class NameCard(Button button, Func<string?> name) : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    protected override void OnCreate() => button.Peeks(() =>
    {
        if (name() is { } title) tooltips.ShowTooltipUsingPayload(new(Object, new() { Title = title, AllowHeaderDivider = false, IsPassing = true }));
    });
}

public static class NameCardWords
{
    /// For a button that shows no word.
    public static Button Named(this Button button, string text) => button.Named(() => text.Translate());

    /// Asked whenever the card comes. None where there is nothing to tell.
    public static Button Named(this Button button, Func<string?> name)
    {
        button.Object.Add(new NameCard(button, name));
        return button;
    }

    /// Whoever stands in it, unless nobody has met him yet.
    public static HeroCell Named(this HeroCell cell)
    {
        cell.Button.Named(() => cell.IsUnknown ? null : cell.Character?.DisplayName);
        return cell;
    }
}
