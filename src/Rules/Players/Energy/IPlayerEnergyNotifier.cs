/*
 * Takes the current state of one energy type to update its notifications.
 */
namespace Game.Players.Energy;

public interface IPlayerEnergyNotifier
{
    void UpdateNotifications(IPlayerEnergyManager.EnergyType energyType, int missingEnergy,
        int energyCap, int currentSecondsToNextGain, int normalSecondsToGain);
}
