/*
 * Opens the summon list screen on the tab that the caller asks for. Each Show method packs its
 * arguments into a SummonListView.State, and Open passes this on as it closes all other screens
 * and shows this one.
 */
using Game.Players;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Summons.List;

public sealed class SummonListUIController(UIControllerInjectedDependencies deps, ILocalPlayerProvider players)
    : AbstractUIController<SummonListView, VoidPayload>(deps, SummonListScene.Name), ISummonListUIController, IPriorityPreloadScreen
{
    public int PreloadOrder => 40;

    /// True for new players, who will open the tavern next. For all others, the screen isn't preloaded.
    public override bool IsPreloadAllowed => players.LocalPlayer is { Level: 1, ExperienceTowardsNextLevel: 0 };

    protected override IReadOnlyList<string> DependenciesToPreload => [TavernScene.Name];

    public void ShowSummonList(SummonId? chosenSummonId = null) => Open(new(SummonListViewType.Summons) { ChosenSummonId = chosenSummonId });
    public void ShowDragonSummonList(SummonId? chosenSummonId = null) => Open(new(SummonListViewType.Dragons) { ChosenSummonId = chosenSummonId });
    public void ShowDragonShop(int scrollToSectionIndex = 0) => Open(new(SummonListViewType.DragonsShop) { ScrollToSectionIndex = scrollToSectionIndex });
    public void ShowFusions(int? chosenFusionEventId = null) => Open(new(SummonListViewType.Fusions) { ChosenFusionEventId = chosenFusionEventId });
    public void ShowDragonFusions(int? chosenFusionEventId = null) => Open(new(SummonListViewType.DragonFusions) { ChosenFusionEventId = chosenFusionEventId });

    /// <summary>
    /// The payload is empty, since all choices travel in the state, which SummonListView.LoadState
    /// accepts only as its own State type. The task isn't awaited, so callers can't rely on the
    /// screen being open when a Show method returns.
    /// </summary>
    void Open(SummonListView.State state) => Show(default, UIControllerShowMode.CloseAllScreensAndShow, state).Forget();
}
