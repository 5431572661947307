/*
 * Checks what the start of a battle costs and which armies it hands on. StarterOf joins a
 * BattleStarter and a BattlePaymentService to an orchestrator that merely remembers what it was
 * given, so no battle is shown. Tests set the energy with Have, start or restart an order, and
 * then compare energy, boosters and diamonds with the price. The list of offers fills through a
 * subscription made in the constructor, so it also holds what a refused start has sent.
 */
using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Results;
using Game.Battles.Starts;
using Game.Characters;
using Game.GuildBosses;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Saves;
using Game.Stages;
using Infrastructure.Signals;
using Xunit;

namespace Tests.Battles;

public sealed class BattleStartTests : IDisposable
{
    readonly IdleSeries series = new() { CurrentConfig = new() { shouldUseRefill = true, shouldUseDiamonds = true } };
    readonly StartedGame game;
    readonly Stopped orchestrator = new();
    readonly List<EnergyPopupRequestedSignal> offers = [];

    public BattleStartTests()
    {
        game = new();
        game.Get<IProjectContextSignalBus>().Subscribe<EnergyPopupRequestedSignal>(offers.Add);
    }

    /// <summary>
    /// Builds a new starter at each read, while the series and the orchestrator stay the same
    /// within a test.
    /// </summary>
    IBattleStarter Starter => StarterOf(series);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_price_is_on_the_disk_when_the_battle_has_begun()
    {
        var order = game.Order();
        Have(9);
        var saves = game.Get<ISaveGameService>();
        // Writes the state with 9 energy first, so the 4 read back later must come from a save
        // made after the payment.
        saves.AppGoingToBackgroundSave();

        game.Game.Host.Run(() => Task.FromResult(Starter.StartBattle(order)));
        game.Game.Host.Run(seconds: .1);
        game.LetDiskFinish();

        Assert.True(game.Get<IDataFileLoader>().Load(out var save));
        Assert.Equal(4, save.playerData.pveEnergyData.energyRemaining);
    }

    /// <summary>
    /// A battle costs 5, and 25 with the booster: 26 leaves 1, while 24 buys nothing and keeps the
    /// booster.
    /// </summary>
    [Theory]
    [InlineData(RewardsBoosterType.None, 5, true, 0, 1)]
    [InlineData(RewardsBoosterType.None, 4, false, 4, 1)]
    [InlineData(RewardsBoosterType.Booster5X, 26, true, 1, 0)]
    [InlineData(RewardsBoosterType.Booster5X, 24, false, 24, 1)]
    public void A_battle_is_paid_in_full_or_not_at_all(RewardsBoosterType booster, int energy, bool starts, int energyLeft, int boostersLeft)
    {
        var order = game.Order();
        order.rewardsBoosterType = booster;
        var boosters = game.Player.AddItemToInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster5X.Id(), 1);
        Have(energy);

        Assert.Equal(starts, Starter.StartBattle(order));
        Assert.Equal((starts, energyLeft, boostersLeft, starts ? 0 : 1), (orchestrator.HasStarted, game.Energy, boosters.itemAmount, offers.Count));

        // Reported twice on purpose: the second call must not refund again, and a battle that was
        // not paid for gets nothing back.
        for (var i = 0; i < 2; i++) game.Get<IBattleCompletedHandler>().Execute(BattleInfoResult.BackendError, order);
        Assert.Equal((energy, 1), (game.Energy, boosters.itemAmount));
    }

    /// The energy and the booster are already taken when it fails.
    [Fact]
    public void A_payment_that_fails_starts_no_battle_and_costs_nothing()
    {
        var order = game.Order();
        order.rewardsBoosterType = RewardsBoosterType.Booster5X;
        var boosters = game.Player.AddItemToInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster5X.Id(), 1);
        Have(60);
        Assert.Throws<InvalidOperationException>(() => StarterOf(new BrokenSeries()).StartBattle(order));
        Assert.Equal((false, 60, 1), (orchestrator.HasStarted, game.Energy, boosters.itemAmount));
        Assert.True(Starter.StartBattle(order));
        // 60 less 25: the failed try has left nothing behind that changes the price or blocks the
        // next start.
        Assert.Equal((35, 0), (game.Energy, boosters.itemAmount));
    }

    [Theory]
    [InlineData(true, 100, true, null)]
    [InlineData(true, 1, false, "NoEnergy")]
    [InlineData(false, 100, false, null)]
    public void Only_a_series_buys_energy_by_itself(bool isSeries, int diamonds, bool starts, string? stop)
    {
        var order = game.Order();
        // Below the price of 5, so the start depends on buying energy.
        Have(3);
        game.Player.AddDiamonds(diamonds);
        // The tuple is evaluated from left to right, so Stop is read after the start.
        Assert.Equal((starts, stop), (Starter.StartBattle(order, isSeries), series.Stop));
        Assert.Equal(starts, game.Player.diamonds < diamonds);
    }

    [Fact]
    public void A_stage_that_caps_ranks_weakens_only_the_copies()
    {
        var order = game.Order("3-12");
        // The serial id 999 must find no hero and be dropped, hence the single member expected in
        // the army below.
        var capped = game.Get<IBattleInfoCreator>().CreateBattleInfo(new(order.StageData!, order.difficulty)
        {
            playerPartySerialIds = [game.Player.Party[0].SerialId, 999],
            overrideBattleRulesPack = new() { RankCap = 1 },
        });
        Starter.StartBattle(capped);
        Assert.Equal((1, 2), (Assert.Single(capped.localPlayerStartingArmy).Rank, game.Player.Party[0].Rank));
    }

    [Fact]
    public void Again_fight_those_who_are_still_there_as_they_are_now()
    {
        var order = game.Order(heroes: ["aldric", "pip"]);
        (order.IsQuickBattle, order.result, order.AutoButtonState) = (true, BattleInfoResult.Victory, ButtonState.Hidden);
        game.Player.RemoveCharacterFromPlayer(game.Player.Party[0], force: true);
        game.Player.Party[0].IncreaseLevelTo(7);

        Assert.True(Starter.RestartBattle(order));
        var again = orchestrator.currBattleInfo!;
        // The hero who is left keeps position 1 though the other is gone, and brings the level
        // gained since the order was made.
        Assert.Equal([(1, 7)], again.localPlayerStartingArmy.Select(hero => (hero.Position, hero.Level)));
        Assert.Equal((true, true, true, ButtonState.Enabled), (again.IsQuickBattle, again.WasEntirelyAutoBattle, again.DidCompleteBefore, again.AutoButtonState));
        Assert.Empty(again.enemyPlayerStartingArmy.Intersect(order.enemyPlayerStartingArmy));

        // Takes out the one hero still owned; the other was removed from the player, so nobody is
        // left to fight.
        order.localPlayerStartingArmy.RemoveAt(1);
        Assert.False(Starter.RestartBattle(order));
    }

    IBattleStarter StarterOf(IdleSeries series)
        => game.Game.Host.Services.Create<BattleStarter>(orchestrator, game.Game.Host.Services.Create<BattlePaymentService>(series));

    /// <summary>
    /// Goes down to the wanted energy by using up the difference: from 60, Have(9) uses 51.
    /// </summary>
    void Have(int energy) => game.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).UseEnergy(game.Energy - energy, "");

    /// <summary>
    /// Naming the interface again lets this explicit member take the place of the inherited one;
    /// the rest of IdleSeries stays as it is.
    /// </summary>
    sealed record BrokenSeries : IdleSeries, IMultiBattleManager
    {
        bool IMultiBattleManager.IsMultiBattleRunning => throw new InvalidOperationException("Broken on purpose");
    }

    /// Accepts a battle, but doesn't show it.
    sealed class Stopped : IBattleOrchestrator
    {
        public BattleInfo? currBattleInfo { get; private set; }
        public bool HasStarted { get; private set; }

        /// <summary>
        /// Stays readable for the tests, as ResetCurrBattleInfo does nothing here.
        /// </summary>
        public void PlayerPotentialBattle(BattleInfo info) => currBattleInfo = info;
        public void StartBattle() => HasStarted = true;
        public Task FinalDialogTask => Task.CompletedTask;
        public Task SettleBeforeFinalDialog() => Task.CompletedTask;
        public Task BeforeEndBattle(bool isIntro) => Task.CompletedTask;
        public void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData) { }
        public void ForcePlayerRunIfNeeded() { }
        public void ResetCurrBattleInfo() { }
    }
}
