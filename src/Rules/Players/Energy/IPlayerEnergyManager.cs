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

    /// Can exceed the cap. Then no energy regenerates.
    int EnergyRemaining { get; }
    int EnergyCap { get; }
    bool IsCapped { get; }
    string EnergyRemainingOutOfCapString { get; }
    int CurrentSecondsToNextGain { get; }

    int DailyEnergyPurchases { get; }
    IReadOnlyList<int> RefillRepeatedMultiplier { get; }
    void IncreaseDailyEnergyPurchases();

    /// Subtracts the amount, or all remaining energy if that is less.
    void UseEnergy(int amount, string source);

    void AddEnergy(int amount);

    /// Fills the energy up to its cap.
    void RefillEnergy();

    /// Adds the amount of a full cap, so the energy can exceed it.
    void UseRefillItem();

    /// Must be called when the cap may have changed.
    void RefreshEnergyCap();
}
