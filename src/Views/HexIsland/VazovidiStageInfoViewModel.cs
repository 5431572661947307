/*
 * Supplies the dialog before an island battle with its texts, enemies, rewards and cost, and leads
 * on to the party selection. The nested Factory holds the services and creates an instance for a
 * tile. The constructor picks up the tile's progress, the difficulty, the enemies and the party
 * rules once, whereas possible rewards are calculated at each read. OnViewEnabled and
 * OnViewDisabled frame the time in which the dialog listens for a starting battle, which makes it
 * ask to be closed.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Guides;
using Game.PartySelection;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Probabilities;
using Game.Stages;
using Game.Stages.Earnings;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// The battle on a tile of the hex island, as shown in the dialog before a battle.
public sealed class VazovidiStageInfoViewModel : IBattleStageInfoViewModel
{
    readonly Factory services;
    readonly VazovidiStageData stage;
    readonly VazovidiBattleInfo islandBattle;
    readonly VazovidiMapTileProgress tile;
    readonly TopPanelState topPanel;
    readonly SubscriptionSet subscriptionSet = new();
    readonly List<ICharacter> enemiesToDisplay = [];

    VazovidiStageInfoViewModel(Factory services, VazovidiStageData stage, VazovidiBattleInfo islandBattle, TopPanelState topPanel)
    {
        (this.services, this.stage, this.islandBattle, this.topPanel) = (services, stage, islandBattle, topPanel);
        // A tile without stored progress gets a fresh object, so the members below can read tile
        // without a null check.
        tile = services.Island.GetTileProgress(islandBattle.tilePos) ?? new();
        // Has to be set before the lines below, which pass it on. A later change of the shown
        // difficulty doesn't reach this instance.
        Difficulty = services.Shown.Difficulty;
        // Fills the list in place, so this must come before the artifacts are added to the enemies
        // in it.
        stage.GetLastWaveEnemies(enemiesToDisplay, CharacterPreviewsContainerView.MAX_CHARACTERS, Difficulty, services.Characters);
        services.Gear.AddRecommendedArtifactsToEnemies(enemiesToDisplay, Difficulty);
        // Stays null both when the stage has no start rules at this difficulty and when HasRules
        // is false.
        PartyLimitationViewModel = stage.GetStartRules(Difficulty) is { HasRules: true } rules ? services.Limitations.Create(rules) : null;
    }

    /// <summary>
    /// The empty accessors discard handlers, so a view is never told to refresh by this class.
    /// </summary>
    public event Action? OnRefreshRequired { add { } remove { } }
    public event Action? OnCloseRequested;

    public IBattleStageData StageData => stage;
    public SagaDifficulty Difficulty { get; }
    /// <summary>
    /// The Factory's panel lists map scrolls, but a boss battle costs keys, so the currency of this
    /// battle is passed along for the exchange.
    /// </summary>
    public TopPanelState TopPanelState => topPanel.ReplaceDynamicBattleCurrencyIfNeeded(BattleCurrency.ToCurrencyBarType());

    public string TitleText => stage.TitleLocalized;
    public string SubtitleText => Difficulty.Translate();
    public string StageDisclaimerText => "Vazovidi.StageDisclaimerText".Translate();
    public GuideDataObject? GuideData => stage.StageGuide?.GuideData;
    public IReadOnlyList<ICharacter> EnemiesToDisplay => enemiesToDisplay;
    public PartyLimitationInfoViewModel? PartyLimitationViewModel { get; }

    /// <summary>
    /// BestTimeText reads the same stats without checking them, so it should only be shown while
    /// this is true.
    /// </summary>
    public bool ShouldShowBestTime => tile.topCompletionStats.IsValid;
    public string BestTimeText => GameConsts.General.CompletionStats.BestTime(tile.topCompletionStats.timeTaken);

    /// <summary>
    /// The first-time rewards are requested until the tile is completed, and blitz rewards are
    /// ruled out for island battles.
    /// </summary>
    public (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) PossibleRewards =>
        services.Rewards.GetPossibleRewards(stage, isFirstTime: !tile.isCompleted, Difficulty, isBlitzRewardAvailable: false);

    public bool ShouldShowProbabilitiesButton => stage.HasBossEnemy;

    /// <summary>
    /// OnStartButtonClicked copies this into the battle, so a value set after that click no longer
    /// affects it.
    /// </summary>
    public RewardsBoosterType RewardBoosterType { get; set; }
    public string StartButtonRightText => 1.ToGameString();
    public BattleCurrencyType BattleCurrency => stage.HasBossEnemy ? BattleCurrencyType.VazovidiBossKeys : BattleCurrencyType.VazovidiMapScrolls;
    /// <summary>
    /// The same 1 is written in StartButtonRightText and in the check in OnStartButtonClicked, so a
    /// new cost has to be changed in all three places.
    /// </summary>
    public int BattleCurrencyCost => 1;
    public string BattleConfigKey => PlayerPartyKeyProvider.VAZOVIDI_PARTY;

    public IRewardProbabilitiesViewModel GetRewardProbabilitiesViewModel() => new StageRewardsProbabilitiesViewModel(
        services.Rewards.GetRewardProbabilities(stage, Difficulty), stage.PerDifficultyRewardsConfiguration[Difficulty], TitleText);

    public void OnViewEnabled() => subscriptionSet.To<BattleStartingSignal>(services.Signals, _ => OnCloseRequested?.Invoke());
    public void OnViewDisabled() => subscriptionSet.Dispose();

    public void OnStartButtonClicked()
    {
        // With no key or scroll left, the player gets the popup for that currency and no battle is
        // created.
        if (services.Island.CurrentCurrencyAmount(BattleCurrency) < 1)
        {
            services.Signals.TryFire(new DailyResettingCurrencyPopupViewRequestedSignal(BattleCurrency));
            return;
        }
        // An uncompleted tile gets didCompleteBefore false and showBattleDialogs true; once it is
        // completed, both flip.
        var battle = services.Battles.CreateBattleInfo(new(stage, Difficulty)
        {
            battleConfigKey = BattleConfigKey,
            partyKeyPrefix = PlayerPartyKeyProvider.GetVazovidiPartyKeyPrefix(stage, Difficulty),
            didCompleteBefore = tile.isCompleted,
            showBattleDialogs = !tile.isCompleted,
            battleTitle = $"{TitleText} ({SubtitleText})",
            completionTopPanelState = TopPanelState,
            rewardBoosterType = RewardBoosterType,
            vazovidiBattleInfo = islandBattle,
            populateEnemiesWithRecommendedArtifacts = true,
        });
        services.Signals.Fire(new PartySelectionSignal(
            services.PartySelections.Create(battle, services.BottomActions.GetViewModelForPartySelectionScreen(battle))));
    }

    public sealed record Factory(
        IVazovidiManager Island, IVazovidiDifficultyHolder Shown, IBattleStageRewardsCalculator<VazovidiStageData> Rewards, ICharacterFactory Characters,
        PartyLimitationInfoViewModel.Factory Limitations, IBattleInfoCreator Battles,
        PartySelectionViewModel.Factory PartySelections, IBattleStageFlowBottomActionsViewModelProvider BottomActions,
        IPveRecommendedArtifactsManager Gear, IProjectContextSignalBus Signals)
    {
        static readonly TopPanelState currencyPanel = new([TopPanelCurrency.VazovidiMapScrolls], [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

        /// <summary>
        /// Stage must not be null here; VazovidiView only gets this far for tiles with IsStageTile.
        /// The end of the current cycle is recorded now, so the battle stays tied to the island on
        /// which the dialog was opened.
        /// </summary>
        public VazovidiStageInfoViewModel Create(VazovidiMapTileData tile) => new(this, tile.Stage!, new(tile.Position, Island.CurrentCycleEnd), currencyPanel);
    }
}
