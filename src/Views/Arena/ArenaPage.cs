using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Arena;

/// One of the six pages behind the arena's wall. It is switched on while it is shown.
public abstract class ArenaPage : Component
{
    /// Below the title of a page that has no scenery of its own.
    protected const float HeadHeight = 216;

    /// As much of the scenery has to be seen beside what else stands on the page.
    protected const float LeastScenery = 680;

    /// Beside a list, the timer stands between the title and the building's flags.
    protected const float TimerTopAside = 106;

    /// Beside a list there is room for it above the building's flags.
    protected static void PlaceTitle(SceneObject title, bool isAside) => title.Position = new(0, isAside ? -14 : -84);

    /// Dark ground with the name of the page, and how long the cycle lasts.
    protected static void Head(SceneObject page, string title, bool hasTimer = true)
    {
        page.Paint(new Kit.Surfaces.PageBackground()).Solid().FillWindow();
        page.SceneTitle(title);
        if (hasTimer) CycleTimer.Build(page).Top(y: 172);
    }
}
