using Game.Players.Energy;

namespace Game.Cloud;

/// The amount of an energy before and after a change.
public sealed record EnergyUsageLog(IPlayerEnergyManager.EnergyType energyType, int prevEnergy, int currEnergy, string desc)
{
    public static EnergyUsageLog CreateFromCurrentAndChange(IPlayerEnergyManager.EnergyType energyType, int currEnergy, int energyChange, string desc) =>
        new(energyType, currEnergy - energyChange, currEnergy, desc);
}
