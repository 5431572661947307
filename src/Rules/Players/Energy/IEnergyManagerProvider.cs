namespace Game.Players.Energy;

public interface IEnergyManagerProvider
{
    /// Always the same one for a type.
    IPlayerEnergyManager GetEnergyManager(IPlayerEnergyManager.EnergyType type);
}
