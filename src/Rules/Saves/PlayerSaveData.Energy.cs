using Game.Players.Energy;
using Infrastructure.Clocks;

namespace Game.Saves;

public partial class PlayerSaveData
{
    /// Sets the amounts of all types of energy at the start of a new game.
    public void InitPlayerEnergy(EnergyConfiguration configuration)
    {
        Fill(playerData.pveEnergyData, configuration.pve);
        Fill(playerData.ruzoriEnergyData, configuration.ruzoriArena);
        Fill(playerData.TowersArenaEnergyData, configuration.towersArena);

        static void Fill(EnergyData energy, EnergyTypeConfiguration configuration)
        {
            energy.energyRemaining = configuration.startingEnergy;
            energy.lastUpdatedRoundedTimestamp = GameClock.Current.Now.toRoundedTimestamp();
            // If the clock is ahead when the game starts, energy would otherwise not regenerate until that time is reached.
            if (GameClock.Current.GuessedSince is { } lastCertainTime) energy.refilledUntilTimestamp = Math.Max(1, lastCertainTime.toRoundedTimestamp());
        }
    }
}
