using Engine.Drawing;

namespace Game.QuickGo;

/// A place to which the player can be led, as the menu shows it.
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

/// Lets the player choose where to go.
public sealed record ShowQuickGoMenuSignal(IReadOnlyList<QuickGoMenuOption> Options);
