namespace Game.Players.Energy;

public interface IEnergyManagerProvider
{
    /// The player's energy of this type. Returns the same instance for each call.
    IPlayerEnergyManager GetEnergyManager(IPlayerEnergyManager.EnergyType type);
}
