using Engine.Drawing;

namespace Game.QuickGo;

/// An option of the quick menu, which leads to a place in the game. A click runs preAction, if there is one, and then onClick.
public sealed class QuickGoMenuOption(GoOptionType optionType, string text, StaticSprite? icon, Action onClick, Action? preAction)
{
    public GoOptionType OptionType => optionType;
    public string Text => text;
    public StaticSprite? Icon => icon;

    public void ExecuteOption()
    {
        preAction?.Invoke();
        onClick();
    }
}

/// Shows a menu in which the player selects a place to go to.
public sealed record ShowQuickGoMenuSignal(IReadOnlyList<QuickGoMenuOption> Options);
