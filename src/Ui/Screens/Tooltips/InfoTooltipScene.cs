/*
 * Builds the object tree of the tooltip screen: a touch area that fills the window, and two cards
 * that InfoTooltipView fills with content later. Build runs for the controller's scene name and
 * calls TooltipCard once for each card, so that both have their own background and clickable
 * object.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Presses;

namespace Game.Screens.Tooltips;

public static class InfoTooltipScene
{
    [SceneBuilder(IInfoTooltipUIController.SCENE_NAME)]
    public static InfoTooltipView Build(SceneObject root)
    {
        var outsideArea = root.Child("Around").Add(new TouchArea()).FillWindow();
        outsideArea.Object.Tag = InfoTooltipView.TOOLTIP_BLOCKING_CANVAS_TAG;
        return root.Add(new InfoTooltipView
        {
            group = root.Add(new Group()),
            blockingCanvasClickableObject = outsideArea.Touchable(new ClickableObject { shouldPassThrough = true }),
            mainTooltip = root.TooltipCard(),
            secondaryTooltip = root.TooltipCard(),
        });
    }

    public static InfoTooltipContent TooltipCard(this ISceneElement parent)
    {
        // The card starts hidden, since it has no content until the view calls Show on it.
        var background = parent.Paint(new TooltipBackground(Point: .5f)).Hidden().Pops();
        return background.Object.Add(new InfoTooltipContent { background = background, clickableObject = background.Touchable(new ClickableObject()) });
    }
}
