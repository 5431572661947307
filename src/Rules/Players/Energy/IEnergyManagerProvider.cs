namespace Game.Players.Energy;

public interface IEnergyManagerProvider
{
    /// Returns the same instance for each call with this type.
    IPlayerEnergyManager GetEnergyManager(IPlayerEnergyManager.EnergyType type);
}
