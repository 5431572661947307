namespace Game.Players.Energy;

/// Fired after energy was bought or a refill item was used. The energy has already been added, so listeners only show it.
public readonly record struct EnergyRefilledSignal(IPlayerEnergyManager.EnergyType Type, int Amount);
