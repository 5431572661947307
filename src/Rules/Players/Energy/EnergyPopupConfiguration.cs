namespace Game.Players.Energy;

/// A refill that diamonds buy.
public sealed record EnergyPopupConfiguration(int amount = 0, int diamondCost = 0, bool allowRefills = false);
