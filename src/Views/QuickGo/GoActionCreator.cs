using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Screens;
using Infrastructure.Localization;

namespace Game.QuickGo;

/// Makes the options of the menu.
public sealed class GoActionCreator(QuickGoMenuOptionsData data, Destinations destinations, IScreensStackManager screens)
{
    /// None where there is no way. All screens close first, unless that is to be avoided.
    public QuickGoMenuOption? CreateOption(GoOptionType type, Action? way, bool avoidPreAction = false, string? customTitle = null,
        StaticSprite? customIcon = null)
    {
        if (way is null || data.GetForType(type) is not { } usual) return null;
        var title = !string.IsNullOrEmpty(customTitle) ? customTitle : usual.Title == "" ? "" : usual.Title.Translate();
        return new(type, title, customIcon ?? (usual.Icon is { } icon ? new IconPicture(icon) : null),
            way, avoidPreAction ? null : () => screens.CloseAllScreens());
    }

    /// As that kind mostly is.
    public QuickGoMenuOption? CreateOption(GoOptionType type) => CreateOption(type, destinations.Of(type));
}
