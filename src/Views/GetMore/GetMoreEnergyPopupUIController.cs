using Game.Battles.Costs;
using Game.Players.Energy;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.GetMore;

public sealed class GetMoreEnergyPopupUIController(UIControllerInjectedDependencies deps, IEnergyManagerProvider energies)
    : AbstractUIController<GetMoreEnergyPopup, GetMoreEnergyPopup.State>(deps), IRoute<EnergyPopupRequestedSignal>
{
    public override string SceneName => GetMoreEnergyPopupScene.Name;

    public bool Serves(EnergyPopupRequestedSignal signal) => signal.energyType != IPlayerEnergyManager.EnergyType.Train;

    public Task Open(EnergyPopupRequestedSignal signal) => Show(new(signal.viewState, energies.GetEnergyManager(signal.energyType), signal.isInsufficientFunds));
}
