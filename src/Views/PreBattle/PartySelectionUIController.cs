/*
 * Connects PartySelectionScreen with its PartySelectionPayload, and names the scene that holds the
 * screen.
 */
using Game.Screens.Controllers;

namespace Game.PreBattle;

public sealed class PartySelectionUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PartySelectionScreen, PartySelectionPayload>(deps)
{
    public override string SceneName => PartySelectionScene.Name;
}
