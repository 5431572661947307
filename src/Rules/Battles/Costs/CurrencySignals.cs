using Game.Players.Energy;

namespace Game.Battles.Costs;

/// Requests the dialog in which the player can get more of this energy.
public readonly record struct EnergyPopupRequestedSignal(IPlayerEnergyManager.EnergyType energyType, EnergyPopupReason viewState, bool isInsufficientFunds);

public enum EnergyPopupReason { GetEnergy = 0, OutOfEnergy = 1 }

/// Requests the dialog that explains when a battle currency is refilled, for example because the player has too little of it. Only for currencies that are
/// refilled daily.
public readonly record struct DailyResettingCurrencyPopupViewRequestedSignal(BattleCurrencyType CurrencyType);
