using Engine;
using Game.Battles.Costs;
using Game.Currencies;
using Game.Screens;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Bars;

/// What a screen wants to see in the top bar. It is shown as long as no screen above has wishes of its own.
public sealed class TopPanelController(TopPanelState state) : Component
{
    [Inject] readonly IScreensStackManager? stack = null;

    public TopPanelState State { get; private set; } = state;

    /// The battle currency stays the screen's, also for when it gets the focus back.
    public void Show(TopPanelCurrency? dynamicBattleCurrency = null) => SetState(State.ReplaceDynamicBattleCurrencyIfNeeded(dynamicBattleCurrency));

    public void UpdateBattleCurrency(BattleCurrencyType currency) => Show(currency.ToCurrencyBarType());
    public void UpdateEnergyType(EnergyType energyType) => Show(energyType.ToEnergyCurrency());

    /// A side that isn't given stays as it is.
    public void UpdateState(IReadOnlyList<TopPanelCurrency>? ltr, IReadOnlyList<TopPanelCurrency>? rtl) => SetState(State with
    {
        LtrPanel = ltr ?? State.LtrPanel,
        RtlPanel = rtl ?? State.RtlPanel,
        LtrShouldIgnoreGroups = false,
        RtlShouldIgnoreGroups = false,
    });

    public void SetState(TopPanelState wanted)
    {
        State = wanted;
        stack?.RefreshTopPanel();
    }
}
