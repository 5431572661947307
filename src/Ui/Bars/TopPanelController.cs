using Engine;
using Game.Battles.Costs;
using Game.Currencies;
using Game.Screens;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Bars;

/// The currencies that a screen shows in the top panel while no other screen above defines its own.
public sealed class TopPanelController(TopPanelState state) : Component
{
    [Inject] readonly IScreensStackManager? stack = null;

    public TopPanelState State { get; private set; } = state;

    /// Shows the screen's currencies in the top bar. dynamicBattleCurrency is the one that the screen's battle costs. It replaces that of the previous
    /// battle, and is kept for when the screen is focused again.
    public void Show(TopPanelCurrency? dynamicBattleCurrency = null) => SetState(State.ReplaceDynamicBattleCurrencyIfNeeded(dynamicBattleCurrency));

    public void UpdateBattleCurrency(BattleCurrencyType currency) => Show(currency.ToCurrencyBarType());
    public void UpdateEnergyType(EnergyType energyType) => Show(energyType.ToEnergyCurrency());

    /// Changes the currencies on the left and on the right side of the top panel. Null keeps those of that side.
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
