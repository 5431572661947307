/*
 * Connects the save conflict dialog with its scene and arguments, and has it unloaded when it
 * closes.
 */
using Game.CloudSaves.Linking;
using Game.Screens.Controllers;

namespace Game.CloudSaves;

public sealed class CloudConflictDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<CloudConflictDialogView, ConflictResolutionArgs>(deps, CloudConflictDialogScene.Name)
{
    protected override bool UnloadOnClose => true;
}
