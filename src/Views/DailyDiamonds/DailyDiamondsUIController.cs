/*
 * Connects DailyDiamondsScreenView with its scene; opening it needs no data.
 */
using Game.Screens.Controllers;

namespace Game.DailyDiamonds;

public sealed class DailyDiamondsUIController(UIControllerInjectedDependencies deps)
    : UIController<DailyDiamondsScreenView, VoidPayload>(deps, DailyDiamondsScene.Name);
