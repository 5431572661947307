/*
 * Works out how many heroes the player may own: the saved personal cap plus the cap that the
 * empire provides. An upgrade raises the personal part and a purchase counter, which selects the
 * next price. Taking the payment is left to the caller. Listeners hear of changes to either part
 * through onArmyCapChanged.
 */
using Game.Empire;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Players;

public sealed class ArmyCapSizeManager(ILocalPlayerProvider players, IEmpireManager empire, IProjectContextSignalBus signals)
    : IArmyCapSizeManager, IInitializable
{
    public event Action? onArmyCapChanged;

    static ArmyCapDataObject Prices => DataLoader.GameEconomyData.armyCapData;
    PlayerArmySizeCapData Data => players.Player.data.armySizeCapData;

    public int CurrentArmyCap => Data.cap + empire.EmpireArmyCap;
    public int NextUpgradeArmyCap => CurrentArmyCap + Prices.upgradeIncreaseCap;
    public int NextUpgradeCostInDiamonds => NextOf(Prices.upgradeCostsInDiamonds);
    public int NextUpgradeCostInGold => NextOf(Prices.upgradeCostsInGold);
    public bool IsEmpireArmyCapMaxedOut => empire.IsEmpireArmyCapMaxedOut;

    /// <summary>
    /// Filling the cap exactly is allowed: with 48 heroes and a cap of 50, 2 more fit but 3 don't.
    /// </summary>
    public bool CanRecruitMoreHeroes(int amount) => players.Player.AllCharacters.Count + amount <= CurrentArmyCap;

    public void FocusOnUpgradableArmyCapStructure() => empire.FocusOnUpgradableArmyCapStructure();

    public void Initialize() => signals.Subscribe<EmpireStructureUpgradedSignal>(upgrade =>
    {
        if (upgrade.StructureManager.StructureType is EmpireStructureType.Castle or EmpireStructureType.House) onArmyCapChanged?.Invoke();
    });

    public void UpgradeCap()
    {
        // Counted before the event fires, so that listeners already read the next price.
        Data.amountOfUpgradesPurchased++;
        UpdateArmyCapDelta(Prices.upgradeIncreaseCap);
    }

    public void UpdateArmyCapDelta(int delta)
    {
        Data.cap += delta;
        SafeInvoker.Run(() => onArmyCapChanged?.Invoke());
    }

    /// <summary>
    /// The last price repeats for all further upgrades. The list must not be empty, or the index
    /// would be -1.
    /// </summary>
    int NextOf(IReadOnlyList<int> prices) => prices[Math.Min(Data.amountOfUpgradesPurchased, prices.Count - 1)];
}
