using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Screens;
using Infrastructure.Localization;

namespace Game.QuickGo;

/// Creates the options of the menu in which the player selects a place to go to, for example to complete a quest.
public sealed class GoActionCreator(QuickGoMenuOptionsData data, DestinationNavigator destinationNavigator, IScreensStackManager screens)
{
    /// Creates a menu option that calls `navigate`. Null if `navigate` is null. By default, all screens are closed before that; `avoidPreAction` keeps them
    /// open.
    public QuickGoMenuOption? CreateOption(GoOptionType type, Action? navigate, bool avoidPreAction = false, string? customTitle = null,
        StaticSprite? customIcon = null)
    {
        if (navigate is null || data.GetForType(type) is not { } usual) return null;
        var title = !string.IsNullOrEmpty(customTitle) ? customTitle : usual.Title == "" ? "" : usual.Title.Translate();
        return new(type, title, customIcon ?? (usual.Icon is { } icon ? new IconPicture(icon) : null),
            navigate, avoidPreAction ? null : () => screens.CloseAllScreens());
    }

    /// Creates an entry of the quick menu that leads to the default destination of its type. Null if that isn't available.
    public QuickGoMenuOption? CreateOption(GoOptionType type) => CreateOption(type, destinationNavigator.Of(type));
}
