/*
 * Ties the shared workshop view to the recruit centre's scene, without payload.
 */
using Game.Screens.Controllers;

namespace Game.Workshops.Jobs;

public sealed class RecruitCenterScreenUIController(UIControllerInjectedDependencies deps)
    : UIController<WorkshopScreenView, VoidPayload>(deps, WorkshopScene.RecruitCenter);
