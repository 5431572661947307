namespace Game.Players.Energy;

/// The amount and the price of an energy refill for diamonds.
public sealed record EnergyPopupConfiguration(int amount = 0, int diamondCost = 0, bool allowRefills = false);
