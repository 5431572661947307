/*
 * Ties the shared workshop view to the forge's scene, without payload.
 */
using Game.Screens.Controllers;

namespace Game.Workshops.Jobs;

public sealed class ForgeScreenUIController(UIControllerInjectedDependencies deps) : UIController<WorkshopScreenView, VoidPayload>(deps, WorkshopScene.Forge);
