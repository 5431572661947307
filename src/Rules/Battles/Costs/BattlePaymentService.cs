using Game.Analytics;
using Game.HexIsland;
using Game.MultiBattles;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Stages;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Battles.Costs;

/// Takes the price of a battle, and refunds it if a server error makes the battle invalid. The price of a lost battle isn't refunded.
public sealed class BattlePaymentService(
    IBattleCurrencyCostProvider costs, IEnergyManagerProvider energies, IGetMoreEnergyHelper moreEnergy, ILocalPlayerProvider players,
    IMultiBattleManager multiBattles, IVazovidiManager island, IAnalyticsManager analytics, IProjectContextSignalBus signals)
{
    IPlayer Player => players.LocalPlayer!;

    /// True if the player can pay for the battle. Energy is taken immediately, other currencies only after the battle. If he has too little, nothing is
    /// taken, and he is shown where to get more.
    public bool TryPay(BattleInfo battle)
    {
        if (costs.GetBattleCurrencyDataForStage(battle.StageData, battle.difficulty) is not ({ } currency, var price)) return true;
        price *= battle.rewardsBoosterType.Multiplier();
        if (currency.ToEnergyType() is { } type) return TryPayEnergy(battle, energies.GetEnergyManager(type), price);

        if (AmountOf(currency) >= price) return true;             // these currencies are taken by their game modes after the battle
        SafeInvoker.Run(() => signals.TryFire(new DailyResettingCurrencyPopupViewRequestedSignal(currency)));
        return false;
    }

    public void Refund(BattleInfo battle)
    {
        if (battle.IsMultiBattle) multiBattles.StopMultiBattle(StopReasons.MANUAL);
        if (battle.Payment is not { } payment) return;
        battle.Payment = null;
        energies.GetEnergyManager(payment.EnergyType).AddEnergy(payment.Energy);
        foreach (var (type, id) in payment.Items) Player.AddItemToInventory(type, id, 1);
    }

    /// The player's amount of a currency that isn't energy.
    public int AmountOf(BattleCurrencyType currency) => currency == BattleCurrencyType.SeasonalBossCurrency
        ? Player.itemAmount(PurchaseableItemTypes.SeasonalBossBattleCurrency, ITEM_ID_SEASONAL_BOSS_CURRENCY)
        : island.CurrentCurrencyAmount(currency);

    bool TryPayEnergy(BattleInfo battle, IPlayerEnergyManager energy, int price)
    {
        if (battle.IsMultiBattle && multiBattles.CurrentConfig is { } multiBattleConfig)
        {
            if (energy.EnergyRemaining < price && multiBattleConfig.shouldUseRefill) moreEnergy.TryUseRefill(energy);
            if (energy.EnergyRemaining < price && multiBattleConfig.shouldUseDiamonds) moreEnergy.TryBuyWithDiamonds(energy);
        }
        if (energy.EnergyRemaining < price)
        {
            ReportMissingEnergy(battle, energy);
            return false;
        }

        var items = new List<(PurchaseableItemTypes, int)>();
        battle.Payment = new(energy.Type, price, items);
        energy.UseEnergy(price, GameConsts.Energy.BattleEnergyAnalytics.AnalyticsUseEnergySource(battle.StageData));
        if (battle.rewardsBoosterType != RewardsBoosterType.None) UseOne(PurchaseableItemTypes.RewardsBooster, battle.rewardsBoosterType.Id(), items);
        if (multiBattles.IsMultiBattleRunning && battle.StageData is not (RovuvodeStageData { IsPortalStage: true } or VazovidiStageData)
            && UseOne(PurchaseableItemTypes.MultiBattleCurrency, ITEM_ID_MULTI_BATTLE_CURRENCY, items) is { } left) analytics.UpdateMultiBattleCurrency(left);
        return true;
    }

    void ReportMissingEnergy(BattleInfo battle, IPlayerEnergyManager energy)
    {
        SafeInvoker.Run(() => signals.TryFire(new EnergyPopupRequestedSignal(energy.Type, EnergyPopupReason.OutOfEnergy, isInsufficientFunds: true)));
        if (!battle.IsMultiBattle) return;
        multiBattles.StopMultiBattle(StopReasons.ENERGY);
        SafeInvoker.Run(() => signals.TryFireEmpty<SeriesCutShortSignal>());
        multiBattles.ResetData();
    }

    /// Takes one item of this kind from the player and adds it to `used`. Returns how many remain, or null if he had none.
    int? UseOne(PurchaseableItemTypes type, int id, List<(PurchaseableItemTypes, int)> used)
    {
        var item = Player.GetInventoryReference(id, type);
        if (item.itemAmount < 1) return null;
        Player.SubtractItemFromInventory(type, id, 1);
        used.Add((type, id));
        return item.itemAmount;
    }
}
