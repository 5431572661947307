using Engine.Input;
using Game.Bars;
using Game.Kit;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Pillars;

/// The screen of the pillars of power, whose stones increase the stats of all heroes of a class. A click on a stone shows its upgrade.
public sealed class PillarsOfPowerView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly UIController<PillarsOfPowerInfoPopupView, VoidPayload> info = null!;
    [Inject] readonly MapScreensManager router = null!;

    public required Button backButton { get; init; }
    public required Button infoButton { get; init; }
    public required IReadOnlyList<PowerPillarView> pillars { get; init; }
    public required ActionButton mainCtaButton { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        infoButton.Clicked += () => info.Show(new VoidPayload()).Forget();
        mainCtaButton.Clicked += () => router.Open(new ShowMainArenaSignal());
    }

    protected override void OnEnable() => mainCtaButton.Object.SetActive(router.HasRoute(new ShowMainArenaSignal()));
}
