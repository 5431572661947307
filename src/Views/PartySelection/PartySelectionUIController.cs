using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.PartySelection;

public sealed class PartySelectionUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PartySelectionView, VoidPayload>(deps), IRoute<PartySelectionSignal>
{
    public override string SceneName => PartySelectionScene.Name;

    public Task Open(PartySelectionSignal signal) => Show(new(), state: signal.Payload);
}
