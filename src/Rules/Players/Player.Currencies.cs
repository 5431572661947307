/*
 * Pays and receives gold, diamonds and consumable currencies. TrySpend checks the balance and
 * passes the payment to PayGold, PayDiamonds or the inventory; AddGold and AddDiamonds raise the
 * received totals. The saved totals change before listeners, analytics and signals run, so these
 * see the new balance. Notify and FireSignal keep exceptions in listeners away from the payment.
 */
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Logging;

namespace Game.Players;

/// The part that manages the player's currencies. Received and spent amounts are saved separately, and a balance is their difference.
public partial class Player
{
    public event Action? onPlayerGoldChanged;
    public event Action? onPlayerDiamondsChanged;
    public event Action? onPlayerInventoryChanged;
    public event Action<string>? onDeckCurrencyChanged;

    /// <summary>
    /// Debt is hidden here but not forgiven: 100 received and 130 spent shows 0, and adding 50 then
    /// shows 20. Diamonds show a debt as a negative balance.
    /// </summary>
    public long gold => Math.Max(0, data.gold - data.goldSpent);
    public long diamonds => data.diamonds - data.diamondsSpent;

    /// <summary>
    /// Returns whether the purchase may go ahead. consumableCurrencyId matters only for currencies
    /// kept as inventory items, and allowDebt skips the balance check.
    /// </summary>
    public bool TrySpend(PurchaseCurrency currency, int amount, string sink, int consumableCurrencyId = 0, bool allowDebt = false)
    {
        if (currency is PurchaseCurrency.Fiat or PurchaseCurrency.RewardedAd) return true; // paid with real money or by watching an advertisement
        if (amount < 0)
        {
            VududuzLogger.LogError($"Tried to spend minus {currency} {amount}");
            return false;
        }
        var balance = this.GetBalance(currency, consumableCurrencyId);
        if (balance < amount && !allowDebt)
        {
            VududuzLogger.LogWarning($"There is not enough {currency} for {sink}: {amount} of {balance}");
            return false;
        }
        if (currency == PurchaseCurrency.Gold) PayGold(amount, sink);
        else if (currency == PurchaseCurrency.Diamonds) PayDiamonds(amount, sink);
        else if (ConsumableItemSystem.ConsumableCurrencyIdToPurchasableItemType(consumableCurrencyId) is { } type)
        {
            // The inventory stops at zero, so even with allowDebt no debt builds up in items.
            // Analytics come second, because they report what is left.
            SubtractItemFromInventory(type, consumableCurrencyId, amount);
            if (amount > 0) services.Analytics.ReportConsumableCurrencyUsage(sink, amount, type, this.itemAmount(type, consumableCurrencyId));
        }
        return true;
    }

    public void AddGold(int goldToAdd)
    {
        // Negative amounts are refused, since spending has its own total. Zero passes and still
        // notifies listeners.
        if (IsNegative(goldToAdd, "gold")) return;
        data.gold += goldToAdd;
        Notify(onPlayerGoldChanged);
    }

    public void AddDiamonds(int diamondsToAdd)
    {
        if (IsNegative(diamondsToAdd, "diamonds")) return;
        data.diamonds += diamondsToAdd;
        Notify(onPlayerDiamondsChanged);
    }

    /// <summary>
    /// Replaces the amount for this event instead of adding to it.
    /// </summary>
    public void SetDeckCurrency(string eventId, int amount)
    {
        data.GetDeckSaveData(eventId).currencyOwned = amount;
        Notify(onPlayerInventoryChanged);
        SafeInvoker.Run(() => onDeckCurrencyChanged?.Invoke(eventId));
    }

    public void UseRefillEnergyItem(IPlayerEnergyManager.EnergyType energyType)
    {
        var energy = services.Energy.GetEnergyManager(energyType);
        energy.UseRefillItem();
        // Reports the whole cap as gained, and the energy remaining after the refill.
        services.Analytics.ReportEnergyGained(energy.EnergyCap, energyType, "UsedRefill", energy.EnergyRemaining, null);
    }

    void PayGold(int amount, string sink)
    {
        data.goldSpent += amount;
        Notify(onPlayerGoldChanged);
        // A free purchase has notified listeners by now, but is neither reported nor able to
        // signal that gold ran out.
        if (amount == 0) return;
        services.Analytics.ReportGoldsUsage(sink, amount, gold);
        if (gold < 1) FireSignal(new InventoryItemDepletedSignal(RewardType.gold));
    }

    /// Takes diamonds from the player. `sink` tells analytics what they were spent on. Saves immediately, since they may have been bought with real money.
    void PayDiamonds(int amount, string sink)
    {
        data.diamondsSpent += amount;
        Notify(onPlayerDiamondsChanged);
        if (amount > 0)
        {
            services.Analytics.ReportDiamondsUsage(sink, amount, diamonds);
            if (diamonds < 1) FireSignal(new InventoryItemDepletedSignal(RewardType.diamond));
        }
        if (IsLocal) services.Saves.Save();
    }

    void FireSignal<T>(T signal) => SafeInvoker.Run(() => services.Signals.TryFire(signal));

    /// Calls all listeners. An exception in one affects neither the others nor the caller, for example a paid summon.
    static void Notify<T>(T? listeners, Action<T> call) where T : Delegate
    {
        // Each listener gets its own SafeInvoker call. An event without listeners is null, which
        // enumerates as empty.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) SafeInvoker.Run(() => call(listener));
    }

    static void Notify(Action? listeners) => Notify(listeners, listener => listener());

    /// <summary>
    /// Logs a negative amount and returns true, which tells the caller to stop.
    /// </summary>
    static bool IsNegative(int amount, string what)
    {
        if (amount < 0) VududuzLogger.LogError($"Tried to add minus {what} {amount}");
        return amount < 0;
    }
}
