using Game.Players.Energy;

namespace Game.Cloud;

/// What an energy was before and after something has used or filled it.
public sealed record EnergyUsageLog(IPlayerEnergyManager.EnergyType energyType, int prevEnergy, int currEnergy, string desc)
{
    public static EnergyUsageLog CreateFromCurrentAndChange(IPlayerEnergyManager.EnergyType energyType, int currEnergy, int energyChange, string desc) =>
        new(energyType, currEnergy - energyChange, currEnergy, desc);
}
