using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.Screens.Tooltips;

namespace Game.Artifacts.Pieces;

static class InfoButtonElements
{
    /// A button with an info icon. Also shows its tooltip while the mouse is over it.
    public static Button InfoButton(this ISceneElement parent, string name)
    {
        var area = parent.Child(name).Add(new TouchArea()).Center(46, 46);
        area.Icon("info", 30).Tint = Palette.Blue;
        return area.Clickable().WithHoverTooltip();
    }
}
