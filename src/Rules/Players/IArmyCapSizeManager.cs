namespace Game.Players;

/// How many heroes the player may have: what was bought, and what the kingdom has room for.
public interface IArmyCapSizeManager
{
    event Action? onArmyCapChanged;

    int CurrentArmyCap { get; }
    int NextUpgradeArmyCap { get; }
    int NextUpgradeCostInDiamonds { get; }
    int NextUpgradeCostInGold { get; }
    bool IsEmpireArmyCapMaxedOut { get; }

    bool CanRecruitMoreHeroes(int amount);

    /// The price is the caller's affair.
    void UpgradeCap();
    void UpdateArmyCapDelta(int delta);
    void FocusOnUpgradableArmyCapStructure();
}
