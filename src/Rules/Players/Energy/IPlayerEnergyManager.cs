using Game.Saves;

namespace Game.Players.Energy;

/// One type of energy. It is spent on battles and regenerates over time up to a cap.
public interface IPlayerEnergyManager : IResetsDailyData
{
    enum EnergyType
    {
        PVE = 0,
        Train = 3,
        RuzOriArena = 4,
        Guild = 5,
        PhantomCrystal = 6,
        GuildWeeklyRaid = 7,
        TowersArena = 8,
    }

    event Action? onEnergyChanged;

    EnergyType Type { get; }

    /// The player's current energy. It can exceed the cap; then none regenerates.
    int EnergyRemaining { get; }
    int EnergyCap { get; }
    bool IsCapped { get; }
    string EnergyRemainingOutOfCapString { get; }
    int CurrentSecondsToNextGain { get; }

    int DailyEnergyPurchases { get; }
    IReadOnlyList<int> RefillRepeatedMultiplier { get; }
    void IncreaseDailyEnergyPurchases();

    /// Subtracts the amount, or all remaining energy if that is less. `source` tells analytics what the energy was used for.
    void UseEnergy(int amount, string source);

    void AddEnergy(int amount);

    /// Fills the energy up to its cap.
    void RefillEnergy();

    /// Adds as much energy as the cap, so that the energy can exceed it.
    void UseRefillItem();

    /// Updates the displayed energy when its maximum may have changed. Must be called after the player has reached a new level or received a reward that
    /// raises the maximum.
    void RefreshEnergyCap();
}
