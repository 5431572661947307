using Game.Saves;

namespace Game.Players.Energy;

/// One kind of energy: it is spent on battles and comes back with time, up to a cap.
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

    /// May stand above the cap; it then neither grows nor shrinks by itself.
    int EnergyRemaining { get; }
    int EnergyCap { get; }
    bool IsCapped { get; }
    string EnergyRemainingOutOfCapString { get; }
    int CurrentSecondsToNextGain { get; }

    int DailyEnergyPurchases { get; }
    IReadOnlyList<int> RefillRepeatedMultiplier { get; }
    void IncreaseDailyEnergyPurchases();

    /// Takes what is there, if it is less.
    void UseEnergy(int amount, string source);

    void AddEnergy(int amount);

    /// Up to the cap.
    void RefillEnergy();

    /// A whole cap on top of what is there.
    void UseRefillItem();

    /// To be called when the cap may have changed.
    void RefreshEnergyCap();
}
