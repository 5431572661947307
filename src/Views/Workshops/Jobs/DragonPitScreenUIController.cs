/*
 * Ties the shared workshop view to the dragon pit's scene, without payload.
 */
using Game.Screens.Controllers;

namespace Game.Workshops.Jobs;

public sealed class DragonPitScreenUIController(UIControllerInjectedDependencies deps)
    : UIController<WorkshopScreenView, VoidPayload>(deps, WorkshopScene.DragonPit);
