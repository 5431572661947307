/*
 * Answers requests for more of an item either with the full dialog or with the quick menu. Serves
 * accepts a request only if a view model exists and some source handles one of its types. Open
 * relies on that check, and uses the view model's title to decide between the two.
 */
using Game.Offers;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.GetMore;

/// Opens the dialog for each request to get more of something, if there are any sources for it.
public sealed class GetMoreGenericViewUIController(UIControllerInjectedDependencies deps,
    GetMoreViewModelFactory viewModels, GetMoreOptionsProvider optionsProvider, IOffersManager offers, IProjectContextSignalBus signals)
    : AbstractUIController<GetMoreGenericView, VoidPayload>(deps, GetMoreGenericViewScene.Name), IRoute<GenericGetMoreRequestedSignal>
{
    public bool Serves(GenericGetMoreRequestedSignal signal) => viewModels.Find(signal) is { } viewModel && optionsProvider.HasSourceFor(viewModel);

    public async Task Open(GenericGetMoreRequestedSignal signal)
    {
        if (signal.isInsufficientFunds) await offers.RefreshOffersFor(MissingResource.FromGetMoreType(signal.type));
        var viewModel = viewModels.Find(signal)!;
        // A view model without a title has nothing to head the dialog with, so its sources go to
        // the quick menu instead.
        if (viewModel.Title != "")
        {
            await Show(new(), state: viewModel);
            return;
        }

        // Can be empty although Serves agreed: Serves compares only source types, while this list
        // holds the places actually found, without the locked ones.
        var options = optionsProvider.CreateQuickGoMenuOptions(viewModel);
        if (options.Count > 0) signals.TryFire(new ShowQuickGoMenuSignal(options));
        else CharacterAlertDialog.LoadDefaultDialog("GetMore.EmptyText".Translate());
    }
}
