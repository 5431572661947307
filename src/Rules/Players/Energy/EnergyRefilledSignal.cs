namespace Game.Players.Energy;

/// Energy was bought, or taken from a refill. It is paid and given already: what follows is only show.
public readonly record struct EnergyRefilledSignal(IPlayerEnergyManager.EnergyType Type, int Amount);
