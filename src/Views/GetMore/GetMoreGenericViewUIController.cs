using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.GetMore;

/// Answers every wish for more, unless nobody could say where it is to be had.
public sealed class GetMoreGenericViewUIController(UIControllerInjectedDependencies deps, GetMoreWishes wishes, GetMoreGuide guide, IProjectContextSignalBus signals)
    : AbstractUIController<GetMoreGenericView, VoidPayload>(deps), IRoute<GenericGetMoreRequestedSignal>
{
    public override string SceneName => GetMoreGenericViewScene.Name;

    public bool Serves(GenericGetMoreRequestedSignal signal) => wishes.Find(signal) is { } wish && guide.HasSourceFor(wish);

    public Task Open(GenericGetMoreRequestedSignal signal)
    {
        var wish = wishes.Find(signal)!;
        if (wish.Title != "") return Show(new(), state: wish);

        var options = guide.FindOptions(wish);
        if (options.Count > 0) signals.TryFire(new ShowQuickGoMenuSignal(options));
        else CharacterAlertDialog.LoadDefaultDialog("GetMore.EmptyText".Translate());
        return Task.CompletedTask;
    }
}
