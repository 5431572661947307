using Game.Artifacts.Selling;
using Game.Battles;
using Game.Battles.Costs;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Stages;
using Game.Wording;
using Infrastructure.Signals;

namespace Game.MultiBattles;

/// The settings for a series of battles: how many the player can afford, and starting it.
public sealed class MultiBattleSettingsViewModel(
    IMultiBattleManager multiBattles, IBattleCurrencyCostProvider costs, ILocalPlayerProvider players, IEnergyManagerProvider energies,
    IGetMoreEnergyHelper moreEnergy, EnergyConfiguration energyConfiguration, BattlePaymentService payments,
    ArtifactSellingFilterDialogViewModel selling, IProjectContextSignalBus signals)
{
    ShowMultiBattleSettingsSignal request = null!;
    int price;

    public MultiBattleConfigType ConfigType { get; private set; }
    public BattleCurrencyType BattleCurrencyType { get; private set; }
    public BattleInfo Battle => request.battleInfo;

    /// The player's settings for repeated battles in this game mode. They are part of the saved data, so changes are kept even if no series of battles is
    /// started.
    public MultiBattleConfig Config => Player.data.GetMultiBattleConfig(ConfigType);

    public bool IsXpRelevant => Battle.StageData!.IsXpGiven(Battle.difficulty);
    public bool ShouldShowRewardBoosters => Battle.StageData is CampaignStageData or RovuvodeStageData { IsPortalStage: false };
    public bool ShouldAllowToStart => !ConfigType.IsUsingTokens || Tokens > 0;

    /// True if the stage gives artifacts. Those that don't match the player's filter can be sold automatically.
    public bool ShouldShowArtifactSellingOptions => selling.PossibleSetIds.Count > 0;
    public bool IsArtifactSellingEnabled
    {
        get => Player.data.ArtifactSellingFilterData.isEnabled; set
        => Player.data.ArtifactSellingFilterData.isEnabled = value;
    }

    public int MaxBattles
    {
        get
        {
            var affordable = price == 0 ? 0 : (Energy is { } energy ? EnergyWithRefills(energy) : payments.AmountOf(BattleCurrencyType)) / price;
            return ConfigType.IsUsingTokens ? Math.Min(affordable, Tokens) : affordable;
        }
    }

    IPlayer Player => players.LocalPlayer!;
    int Tokens => Player.itemAmount(PurchaseableItemTypes.MultiBattleCurrency, ConsumableItemSystem.ITEM_ID_MULTI_BATTLE_CURRENCY);
    IPlayerEnergyManager? Energy => BattleCurrencyType.ToEnergyType() is { } type ? energies.GetEnergyManager(type) : null;

    public void HandleShowSignal(ShowMultiBattleSettingsSignal signal)
    {
        (request, ConfigType) = (signal, signal.battleInfo.StageData.ToMultiBattleConfigType());
        (var currency, price) = costs.GetBattleCurrencyDataForStage(Battle.StageData, Battle.difficulty);
        BattleCurrencyType = currency ?? BattleCurrencyType.Energy;
        selling.Init(Battle);
        if (!IsXpRelevant) Config.shouldStopWhenAllReachMaxLevel = false;
    }

    /// Starts the series of battles. makeWay closes the settings dialog first, since the party screen below it starts the battle with its own party, which is
    /// then filled with heroes from the player's queue of replacements. If the player can't afford the first battle, a dialog to get more energy opens
    /// instead.
    public void Start(int amountOfBattles, Action makeWay)
    {
        var booster = multiBattles.GetRewardsBoosterType(ConfigType);
        if (multiBattles.IsMultiBattleRunning || !ShouldAllowToStart || !HasEnough(price * booster.Multiplier())) return;
        Battle.rewardsBoosterType = booster;
        makeWay();
        multiBattles.StartMultiBattle(ConfigType, amountOfBattles, Battle, BattleCurrencyType);
        request.onStartCallback(Battle);
    }

    bool HasEnough(int needed)
    {
        if ((Energy?.EnergyRemaining ?? payments.AmountOf(BattleCurrencyType)) >= needed) return true;
        if (Energy is { } energy) signals.TryFire(new EnergyPopupRequestedSignal(energy.Type, EnergyPopupReason.OutOfEnergy, isInsufficientFunds: true));
        else signals.TryFire(new DailyResettingCurrencyPopupViewRequestedSignal(BattleCurrencyType));
        return false;
    }

    int EnergyWithRefills(IPlayerEnergyManager energy)
    {
        var (all, rules) = (energy.EnergyRemaining, energyConfiguration.GetForType(energy.Type));
        if (Config.shouldUseRefill)
            all += energy.EnergyCap * Player.itemAmount(PurchaseableItemTypes.EnergyRefill, GameConsts.Energy.EnergyRefillItemId(energy.Type));
        if (!Config.shouldUseDiamonds || !rules.popup.allowRefills) return all;

        long diamonds = Player.diamonds;
        for (var ahead = 0; energy.DailyEnergyPurchases + ahead < rules.maxRefillsPerDay; ahead++)
        {
            diamonds -= moreEnergy.GetEnergyPopupCostInDiamonds(energy, ahead);
            if (diamonds < 0) break;
            all += moreEnergy.GetAmountOnSale(energy);
        }
        return all;
    }
}
