/*
 * Provides the stage dialog with the texts, rewards, cost and neighbours of a campaign stage, and
 * starts its battle. Factory.Create makes an instance, whose constructor calls Load; the previous
 * and next buttons call Load again through StepTo and then raise OnRefreshRequired. Load replaces
 * the stage together with the enemies and their power, which are stored. Most other values are
 * worked out on every read from the current stage, the shared difficulty and the player's
 * progress, so they need no update of their own.
 */
using Game.Battles.Costs;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Explore;
using Game.Guides;
using Game.PartySelection;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Probabilities;
using Game.Screens.Tooltips;
using Game.Stages.Earnings;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Stages;

/// A campaign stage in the stage dialog, at the selected difficulty.
public sealed partial class CampaignBattleStageInfoViewModel : IBattleStageInfoViewModel
{
    static readonly TopPanelState CAMPAIGN_TOP_PANEL_STATE =
        new([TopPanelCurrency.Energy], [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]) { ShowXpBoost = true };

    readonly Factory services;
    readonly List<ICharacter> enemiesToDisplay = [];
    /// <summary>
    /// If true, the neighbouring stages can't be reached from the dialog. If false, the start
    /// button does nothing while an exploration is running.
    /// </summary>
    readonly bool isExploreContext;
    CampaignStageData stageData = null!;
    /// <summary>
    /// Calculated in Load for the difficulty selected at that time, like enemiesToDisplay.
    /// </summary>
    int enemyPower;

    CampaignBattleStageInfoViewModel(Factory services, CampaignStageData stage, RewardsBoosterType booster, bool isExploreContext)
    {
        (this.services, RewardBoosterType, this.isExploreContext) = (services, booster, isExploreContext);
        // Must follow the assignment of services, from which Load reads the difficulty and the
        // characters.
        Load(stage);
    }

    public event Action? OnRefreshRequired;

    public IBattleStageData StageData => stageData;
    public SagaDifficulty Difficulty => services.Shown.Difficulty;
    public TopPanelState TopPanelState => CAMPAIGN_TOP_PANEL_STATE;
    public string TitleText => stageData.TitleLocalized;
    /// <summary>
    /// Null if the lookup knows no place for this stage. Such a stage has no neighbours either.
    /// </summary>
    public string? PlaceText => Place is { } descriptor ? $"{"General.Stage".Translate()} {descriptor.DisplayName}" : null;
    public string SubtitleText => Difficulty.Translate();
    public string DescriptionText => stageData.DescriptionLocalized;
    public IReadOnlyList<ICharacter> EnemiesToDisplay => enemiesToDisplay;

    /// The power of the party beside that of the enemies, since the level alone says little about the strength of bosses. Null while the player has only one
    /// hero.
    public string? StageDisclaimerText => services.Players.LocalPlayer!.AllCharacters.Count > 1 ? DescribePowers(PartyPower, enemyPower) : null;

    public GuideDataObject? GuideData => stageData.StageGuide?.GuideData;

    public InfoTooltipProperties TooltipProperties => new()
    {
        Title = "Campaign.CampaignStage".Translate(),
        Description = GameConsts.InfoTooltips.BATTLE_STAGE_VICTORY_STARS_DESCRIPTION(BlitzMaxTurns),
        WidthOverride = 430,
    };

    public bool ShouldShowStars => true;
    public StageStars? Stars => Progress.stageStars;
    public bool IsBlitzCompleted => Stars == StageStars.BlitzStars;
    /// <summary>
    /// Null while blitz is locked or if the limit isn't positive: a MaxTurns of 8 gives 8, but 0
    /// gives null. The unlock is checked first, so the definitions aren't read without it.
    /// </summary>
    public int? BlitzMaxTurns => IsBlitzOpen && stageData.BlitzDefinitions[Difficulty] is { MaxTurns: > 0 and var turns } ? turns : null;
    public bool ShouldShowBestTime => Progress.topCompletionStats.IsValid;
    public string BestTimeText => GameConsts.General.CompletionStats.BestTime(Progress.topCompletionStats.timeTaken);

    /// <summary>
    /// Blitz rewards are requested only until the stage has blitz stars at this difficulty, and
    /// first-time rewards depend on the same difficulty's progress.
    /// </summary>
    public (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) PossibleRewards =>
        services.Rewards.GetPossibleRewards(stageData, isFirstTime: !Progress.DidComplete,
            Difficulty, isBlitzRewardAvailable: IsBlitzOpen && !IsBlitzCompleted);

    public bool ShouldShowProbabilitiesButton => true;
    public RewardsBoosterType RewardBoosterType { get; set; }
    public string StartButtonRightText => BattleCurrencyCost.ToGameString();
    public BattleCurrencyType BattleCurrency => Price.currency ?? BattleCurrencyType.Energy;
    /// <summary>
    /// Read anew each time, so it follows a change of RewardBoosterType: a price of 6 with a
    /// multiplier of 2 costs 12.
    /// </summary>
    public int BattleCurrencyCost => Price.amount * RewardBoosterType.Multiplier();
    public string BattleConfigKey => PlayerPartyKeyProvider.CAMPAIGN_PARTY_KEY;

    public bool ShouldShowPrevButton => IsOpen(Previous);
    public bool ShouldShowNextButton => IsOpen(Next);

    /// <summary>
    /// Progress is kept per stage and difficulty, so stars, best time and first-time rewards all
    /// change with the selected difficulty.
    /// </summary>
    ImmutableStageProgress Progress => services.Progress.GetOrCreateStageProgress(stageData.StageID, Difficulty);
    bool IsBlitzOpen => services.Unlocks.IsUnlocked(UnlockItemType.BlitzCompletion);
    (BattleCurrencyType? currency, int amount) Price => services.Costs.GetBattleCurrencyDataForStage(stageData, Difficulty);
    StageDescriptor? Place => services.Stages.GetDescriptorByStageId(stageData.StageID);
    StageDescriptor? Previous => Place is { } descriptor ? services.Stages.GetPrevStageInEpisode(descriptor) : null;
    StageDescriptor? Next => Place is { } descriptor ? services.Stages.GetNextStageInEpisode(descriptor) : null;

    /// True if the enemies are so strong that a victory is unlikely. Both parameters are the total power of a side.
    public static bool IsDangerous(int party, int enemies) => party > 0 && enemies > party * 1.5;

    /// <summary>
    /// Adds the warning only above one and a half times the party's power: for a party of 1000,
    /// enemies of 1500 give the plain text and 1501 the warning. A party power of 0 never gives it.
    /// </summary>
    public static string DescribePowers(int party, int enemies)
    {
        var powers = "Campaign.PowerBeside".Translate(("party", party.ToGameString()), ("enemies", enemies.ToGameString()));
        return IsDangerous(party, enemies) ? "Campaign.Dangerous".Translate(("powers", powers)) : powers;
    }

    public IRewardProbabilitiesViewModel GetRewardProbabilitiesViewModel() => new StageRewardsProbabilitiesViewModel(
        services.Rewards.GetRewardProbabilities(stageData, Difficulty), stageData.PerDifficultyRewardsConfiguration[Difficulty], TitleText);

    public void OnPrevButtonClicked() => StepTo(Previous);

    public void OnNextButtonClicked() => StepTo(Next);

    /// <summary>
    /// False beyond the first or last stage of the episode, where the neighbour is null. A
    /// neighbour counts as open only if it is unlocked at the selected difficulty.
    /// </summary>
    bool IsOpen(StageDescriptor? stage) => !isExploreContext && stage != null && services.Progress.GetOrCreateStageProgress(stage.stageId, Difficulty).Unlocked;

    void StepTo(StageDescriptor? stage)
    {
        // Repeats the check behind the button's visibility, so that a click can't lead to a locked
        // stage. It also guarantees that stage isn't null below.
        if (!IsOpen(stage)) return;
        Load(stage!.stageObject!);
        // Raised after Load, so that listeners already read the new stage.
        OnRefreshRequired?.Invoke();
    }

    void Load(CampaignStageData stage)
    {
        stageData = stage;
        // Fills the existing list, which EnemiesToDisplay exposes directly, so a reader that needs
        // a lasting selection has to copy it. No limit is set here; the preview container takes
        // the first five.
        stage.GetLastWaveEnemies(enemiesToDisplay, int.MaxValue, Difficulty, services.Characters);
        // Based on the stage's waves, not just on the last one, whose enemies are displayed. The
        // power can thus be higher than the visible enemies suggest.
        enemyPower = PowerCalculationHelper.CalcWavesStrength(stage.EnemyWaves(Difficulty, services.Characters, forDisplay: true), dragon: null);
    }

    /// <summary>
    /// Holds the services for all view models it creates. Explore may be null, which counts as no
    /// exploration running.
    /// </summary>
    public sealed record Factory(
        IGameProgressManager Progress, ISagaDifficultyHolder Shown, IEpisodeMapLookupService Stages, IUnlockConditionsManager Unlocks,
        IBattleCurrencyCostProvider Costs, IBattleStageRewardsCalculator<CampaignStageData> Rewards, ICharacterFactory Characters,
        ILocalPlayerProvider Players, IBattleInfoCreator Battles, IBattleStarter Starter,
        PartyDraftDependencies Parties, PartySelectionViewModel.Factory PartySelections,
        IBattleStageFlowBottomActionsViewModelProvider BottomActions, IProjectContextSignalBus Signals, IExploreOrchestrator? Explore = null)
    {
        /// <summary>
        /// Accepts any IStageData, but the cast throws for anything other than a campaign stage.
        /// </summary>
        public CampaignBattleStageInfoViewModel Create(IStageData stageData,
            RewardsBoosterType booster = RewardsBoosterType.None, bool isExploreContext = false) =>
            new(this, (CampaignStageData)stageData, booster, isExploreContext);
    }
}
