using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;

namespace Game.Arena;

/// One of the six pages of the arena screen. Only active while it is shown.
public abstract class AbstractArenaPage : Component
{
    /// The height of the title on arena pages without a landscape.
    protected const float HeaderHeight = 216;

    /// The width of the landscape that must stay visible beside the list on an arena page, for example the list of opponents.
    protected const float MinSceneryWidth = 680;

    /// The distance from the top of an arena page to the timer of the arena's cycle, if the page's list is beside the landscape.
    protected const float TimerTopBeside = 106;

    /// The distance by which the hall is moved up, so that its beam is above the title. The tab bar covers the gap below.
    const float BeamAboveTitle = 22;

    /// Sets the position of the page's title. If the list is beside the landscape, the title is higher, so that it doesn't cover the flags in the landscape.
    protected static void PlaceTitle(SceneObject title, bool isWide) => title.Position = new(0, isWide ? -14 : -84);

    /// Adds the dark background and the title to a page of the arena. If hasTimer is true, also adds the remaining time of the arena's weekly cycle.
    protected static void AddHeader(SceneObject page, string title, bool hasTimer = true)
    {
        page.Landscape("army-hall").BlockTouches().Move(y: BeamAboveTitle);
        page.SceneTitle(title);
        if (hasTimer) CycleTimer.Build(page).Top(y: 172);
    }
}
