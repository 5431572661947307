/*
 * Keeps a snapshot of the stock and compares it with what the player holds now. Between Open and
 * Close, Hear books each reported change; FindUnheard looks for changes that nobody reported, both
 * during a visit and since the last one. Close then weighs the sums per kind against what the
 * witness saw given, and returns the faults. Open has to come first, as it sets the owner and the
 * snapshot.
 */
using Game.Empire.Builders;
using Game.GetMore;
using Game.HexIsland;
using Game.Players;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData;

namespace Tests.Years;

/// Checks all items of a player: none may appear without a reason, and each change must be reported. Removed items count as spent; their number isn't compared
/// with prices.
sealed class Storeroom(Witness witness)
{
    /// <summary>
    /// Both are sums per kind since the last Close: all gains, and the part of them that needs no
    /// witness.
    /// </summary>
    readonly Dictionary<PurchaseableItemTypes, long> come = [], explained = [];
    readonly List<string> faults = [];
    /// <summary>
    /// Null until the first Open, which therefore has nothing to compare with.
    /// </summary>
    Dictionary<Item, long>? known;
    Player owner = null!;

    public void Open(Player player)
    {
        owner = player;
        if (known != null) FindUnheard();
        known = Stock().ToDictionary();
        player.onPlayerInventoryChanged += Hear;
    }

    /// Returns everything that doesn't match since the last call.
    public IReadOnlyList<string> Close()
    {
        // Unsubscribing first keeps a later Open from registering Hear twice, which balances the
        // subscription there.
        owner.onPlayerInventoryChanged -= Hear;
        FindUnheard();
        known = Stock().ToDictionary();
        var (given, possible) = witness.TakeGiven();
        foreach (var itemType in come.Keys.Union(given.Keys))
        {
            var (amount, lastSeen) = (come.GetValueOrDefault(itemType), given.GetValueOrDefault(itemType));
            var others = explained.GetValueOrDefault(itemType) + possible.GetValueOrDefault(itemType);
            // Gains must lie between what was surely given and that plus what may have come. With
            // 10 given and 5 possible, 10 to 15 pass, while 9 and 16 are faults.
            if (amount < lastSeen || amount > lastSeen + others) faults.Add($"the purse doesn't add up: {amount} {itemType} have come, {lastSeen} were given, and {others} may have come otherwise");
        }
        string[] found = [.. faults];
        faults.Clear();
        come.Clear();
        explained.Clear();
        return found;
    }

    void Hear()
    {
        foreach (var (item, amount) in Stock())
            if (amount - known!.GetValueOrDefault(item) is not 0 and var change)
            {
                if (change > 0) Add(come, item.Kind, change);
                // A loss allows for a later return, so 2 boosters spent let 2 come back. A gain is
                // explained in full if the new amount is within the refill limit: a common summon
                // currency may go from 0 to 1, but not from 1 to 2.
                Add(explained, item.Kind, change < 0 ? ComesBackFor(item, -change) : amount <= ThereAgain(item) ? change : 0);
                // Moves the snapshot along, so that the next report counts only what is new and
                // FindUnheard doesn't see this change again.
                known![item] = amount;
            }
    }

    void FindUnheard()
    {
        var now = Stock().ToDictionary();
        // The union also covers items that are in only one of the snapshots; they count as 0 in
        // the other.
        foreach (var item in now.Keys.Union(known!.Keys))
        {
            var (amount, expected) = (now.GetValueOrDefault(item), known.GetValueOrDefault(item));
            if (amount < expected ? !GoesWithItsEvent(item) : amount > expected && amount > ThereAgain(item))
                faults.Add($"the purse doesn't add up: {amount} {item.Kind} {item.Id}, and not {expected}");
        }
    }

    /// <summary>
    /// These may shrink without a report; a silent loss of any other item is a fault.
    /// </summary>
    static bool GoesWithItsEvent(Item item) => item.Kind == PurchaseableItemTypes.DeckCurrency || ConsumableItemSystem.IsSeasonalDragonSummonCurrency(item.Id);

    /// Items that can be returned: merged ones, unused minutes of speed-ups, and the costs of an aborted battle.
    static long ComesBackFor(Item item, long amount) => item.Kind switch
    {
        PurchaseableItemTypes.Potion or PurchaseableItemTypes.TalentItem => amount / ItemMergeService.RateOf(ExchangeMixerItemType.Basic).Items,
        PurchaseableItemTypes.ConstructionSpeedup => amount * ConstructionSpeedupItemService.ConstructionSpeedupSeconds(item.Id) / 60,
        PurchaseableItemTypes.RewardsBooster or PurchaseableItemTypes.MultiBattleCurrency => amount,
        _ => 0,
    };

    /// The number of items that are refilled each day, or given for a tutorial.
    static long ThereAgain(Item item) => (item.Kind, item.Id) switch
    {
        (PurchaseableItemTypes.MultiBattleCurrency, _) => IMultiBattleManager.DAILY_TOKEN_CAP,
        (PurchaseableItemTypes.VazovidiCurrency, _) => VazovidiManager.DAILY_CURRENCY_CAP,
        (PurchaseableItemTypes.SeasonalBossBattleCurrency, _) => DataLoader.GameEconomyData.SeasonalBattleCurrencyCap,
        (PurchaseableItemTypes.Collectible, ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY) => 1,
        _ => 0,
    };

    static void Add(Dictionary<PurchaseableItemTypes, long> amounts, PurchaseableItemTypes itemType, long amount) => amounts[itemType] = amounts.GetValueOrDefault(itemType) + amount;

    /// All decks have the same kind of coins.
    IEnumerable<(Item Item, long Amount)> Stock() =>
        owner.data.consumableItems.Select(item => (new Item(item.type, item.itemID), (long)item.itemAmount))
            .Append((new(PurchaseableItemTypes.DeckCurrency, 0), owner.data.DeckSaveDataPerEventId.Values.Sum(deck => (long)deck.currencyOwned)));

    /// <summary>
    /// Equal by value, so it can serve as a key across snapshots. A kind and id may occur only once
    /// in the stock, or ToDictionary throws.
    /// </summary>
    readonly record struct Item(PurchaseableItemTypes Kind, int Id);
}
