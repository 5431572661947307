using Game.Analytics;
using Game.Characters;
using Game.Cloud;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Game.Saves;
using Game.Wording;
using Infrastructure.Signals;

namespace Game.Pillars;

/// Manages the pillars of power, where medals permanently increase the stats of all heroes of a class.
public sealed class PillarsOfPowerManager(
    ILocalPlayerProvider players, PillarsOfPowerConfigObject configuration,
    PillarsStatusesProvider statuses, ISaveGameService saves, IAnalyticsManager analytics,
    IGlobalCharacterStatusesBackendService backend, Lazy<IPlayerSideQuestManager> missions, IProjectContextSignalBus signals) : IPillarsOfPowerManager
{
    static readonly PillarsCurrencyType[] medals = Enum.GetValues<PillarsCurrencyType>();
    static readonly CharacterClasses[] classes = Enum.GetValues<CharacterClasses>();

    IPlayer Player => players.LocalPlayer!;
    PillarsPlayerData Pillars => Player.data.pillarsData;

    public int GetItemLevel(CharacterClasses characterClass, int itemId) => Pillars.GetItemData(characterClass, itemId)?.level ?? 0;
    public IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass) => Pillars.GetClassData(characterClass);

    /// The number of stones in the pillars of power that the player could upgrade, each considered separately. Called every second by the building on the
    /// map, so it allocates nothing.
    public int CountAffordableUpgrades()
    {
        var count = 0;
        foreach (var characterClass in classes)
            for (var stone = 0; stone < configuration.GetStones(characterClass).Count; stone++)
                if (CanAfford(GetItemLevel(characterClass, stone))) count++;
        return count;
    }

    /// True if the player has enough medals to raise a stone of the pillars of power, which strengthen all heroes of a class, from this level to the next.
    /// More valuable medals can replace less valuable ones.
    public bool CanAfford(int level)
        => level < configuration.MaxLevel && GetWorthOfMedals(configuration.Levels[level].currencyType) >= configuration.GetPriceInBronze(level);

    /// Upgrades a stone in the pillar of power of this class, which increases a stat of all its heroes, and pays with the given medals. `itemId` is the
    /// stone's index in the pillar. False if the medals aren't worth the price or the stone has the highest level.
    public bool TryUpgrade(CharacterClasses characterClass, int itemId, IReadOnlyDictionary<PillarsCurrencyType, int> payment)
    {
        var level = GetItemLevel(characterClass, itemId);
        if (itemId >= configuration.GetStones(characterClass).Count || level >= configuration.MaxLevel || !IsPriceOf(level, payment)) return false;
        using (saves.BeginTransaction())
        {
            foreach (var (medal, amount) in payment)
                Player.SubtractItemFromInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(medal), amount);
            IncreaseItemLevel(characterClass, itemId);
        }
        var stat = configuration.GetStones(characterClass)[itemId].ToStatType();
        analytics.ReportPillarsSlotUpgrade(
            $"{characterClass}", stat is { } known ? GameConsts.Characters.CharacterCard.StatToShortString(known, isForAnalytics: true) : "",
            level + 1, payment);
        signals.TryFire(new PillarUpgradedSignal(characterClass, itemId));
        return true;
    }

    void IncreaseItemLevel(CharacterClasses characterClass, int itemId)
    {
        var stones = Pillars.GetClassData(characterClass);
        if (Pillars.GetItemData(characterClass, itemId) is not { } stone) stones.Add(stone = new() { itemId = itemId });
        stone.level++;
        statuses.CalculateStatuses(GetItemsForClass);
        backend.UpdateCharacterGlobalStatuses(Player);
        missions.Value.NotifyQueryMissions();
    }

    bool IsPriceOf(int level, IReadOnlyDictionary<PillarsCurrencyType, int> payment) =>
        payment.Sum(part => part.Value * configuration.Worth[part.Key]) == configuration.GetPriceInBronze(level)
        && payment.All(part => part.Value >= 0 && part.Key >= configuration.Levels[level].currencyType && part.Value <= Owned(part.Key));

    int GetWorthOfMedals(PillarsCurrencyType smallest)
    {
        var worth = 0;
        foreach (var medal in medals)
            if (medal >= smallest) worth += Owned(medal) * configuration.Worth[medal];
        return worth;
    }

    int Owned(PillarsCurrencyType medal) => Player.itemAmount(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(medal));
}
