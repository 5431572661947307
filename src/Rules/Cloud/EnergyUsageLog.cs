using Game.Players.Energy;

namespace Game.Cloud;

/// A change in the player's amount of one type of energy, for the server's log. `desc` describes the change.
public sealed record EnergyUsageLog(IPlayerEnergyManager.EnergyType energyType, int prevEnergy, int currEnergy, string desc)
{
    public static EnergyUsageLog CreateFromCurrentAndChange(IPlayerEnergyManager.EnergyType energyType, int currEnergy, int energyChange, string desc) =>
        new(energyType, currEnergy - energyChange, currEnergy, desc);
}
