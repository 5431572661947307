namespace Game.Players;

/// Manages the maximum number of heroes, which consists of purchased upgrades and the bonus of the kingdom's buildings.
public interface IArmyCapSizeManager
{
    event Action? onArmyCapChanged;

    int CurrentArmyCap { get; }
    int NextUpgradeArmyCap { get; }
    int NextUpgradeCostInDiamonds { get; }
    int NextUpgradeCostInGold { get; }
    bool IsEmpireArmyCapMaxedOut { get; }

    bool CanRecruitMoreHeroes(int amount);

    /// Raises the maximum number of heroes by one purchased upgrade. The caller must take the price.
    void UpgradeCap();
    void UpdateArmyCapDelta(int delta);
    void FocusOnUpgradableArmyCapStructure();
}
