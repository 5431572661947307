/*
 * Opens the energy popup for a requested energy type, with the matching energy manager in its
 * state. Serves turns down requests for Train, for which the popup has no refill currency.
 */
using Game.Battles.Costs;
using Game.Offers;
using Game.Players.Energy;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.GetMore;

public sealed class GetMoreEnergyPopupUIController(UIControllerInjectedDependencies deps, IEnergyManagerProvider energies, IOffersManager offers)
    : AbstractUIController<GetMoreEnergyPopup, GetMoreEnergyPopup.State>(deps, GetMoreEnergyPopupScene.Name), IRoute<EnergyPopupRequestedSignal>
{
    public bool Serves(EnergyPopupRequestedSignal signal) => signal.energyType != IPlayerEnergyManager.EnergyType.Train;

    public async Task Open(EnergyPopupRequestedSignal signal)
    {
        // Awaited before the popup is shown, so it opens only once the offers for the missing
        // energy are refreshed. Other requests skip this wait.
        if (signal.isInsufficientFunds) await offers.RefreshOffersFor(MissingResource.FromEnergyType(signal.energyType));
        await Show(new(signal.viewState, energies.GetEnergyManager(signal.energyType), signal.isInsufficientFunds));
    }
}
