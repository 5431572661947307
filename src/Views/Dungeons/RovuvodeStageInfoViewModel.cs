/*
 * Supplies the stage dialog with the data of one dungeon level and leads from there to the party
 * selection. Most properties are computed on each read from the current stage, the fixed
 * difficulty and the services, so little has to be kept in step. The previous and next buttons go
 * through StepTo, which loads another stage of the same dungeon and raises OnRefreshRequired so
 * that the dialog can read everything again. The start button enters the dungeon, describes the
 * battle and fires the signal for the party selection. Instances are created through the nested
 * Factory, which also carries the services.
 */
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

namespace Game.Dungeons;

/// A dungeon level in the stage dialog, at the selected difficulty.
public sealed class RovuvodeStageInfoViewModel : IBattleStageInfoViewModel
{
    readonly Factory services;
    readonly TopPanelState topPanel;
    /// <summary>
    /// The same list serves every level and is exposed as EnemiesToDisplay, so whoever holds it
    /// sees its content change after a step to another level.
    /// </summary>
    readonly List<ICharacter> enemiesToDisplay = [];
    RovuvodeStageData stage = null!;

    /// <summary>
    /// Difficulty has to be set before Load, which picks the enemies by it.
    /// </summary>
    RovuvodeStageInfoViewModel(Factory services, RovuvodeStageData stage, TopPanelState topPanel, RewardsBoosterType booster)
    {
        (this.services, this.topPanel, RewardBoosterType, Difficulty) = (services, topPanel, booster, services.Shown.GetForStage(stage));
        Load(stage);
    }

    public event Action? OnRefreshRequired;

    public IBattleStageData StageData => stage;

    /// The difficulty that was selected when this dungeon level's dialog was opened. Doesn't change if the player selects another one in the list of dungeons
    /// later.
    public SagaDifficulty Difficulty { get; }
    /// <summary>
    /// Derived on each read, because the battle currency depends on the price of the current stage
    /// and may differ after a step.
    /// </summary>
    public TopPanelState TopPanelState => topPanel.ReplaceDynamicBattleCurrencyIfNeeded(BattleCurrency.ToCurrencyBarType());

    /// <summary>
    /// LevelIndex counts from zero, so index 4 is shown as level 5.
    /// </summary>
    public string TitleText => GameConsts.Rovuvode.StageTitle(Dungeon.DisplayName, stage.LevelIndex + 1);
    public string? SubtitleText => Dungeon.Type.SupportsDifficulties ? Difficulty.Translate() : null;
    public string DescriptionText => Dungeon.DescriptionWithoutTags;
    public GuideDataObject? GuideData => Dungeon.GetGuideData(Difficulty);
    public IReadOnlyList<ICharacter> EnemiesToDisplay => enemiesToDisplay;
    public PartyLimitationInfoViewModel? PartyLimitationViewModel => Dungeon.GetLimitations(Difficulty);

    public bool IsBlitzCompleted => services.Progress.IsLevelBlitzed(stage, Difficulty);
    /// <summary>
    /// A portal stage with a target of 8 turns gives 8. A target of 0, or a stage that isn't a
    /// portal, gives null.
    /// </summary>
    public int? BlitzMaxTurns => stage is { IsPortalStage: true, BlitzTargetTurns: > 0 and var turns } ? turns : null;
    public bool ShouldShowBestTime => Best.IsValid;
    public string BestTimeText => GameConsts.General.CompletionStats.BestTime(Best.timeTaken);

    /// <summary>
    /// First-time rewards depend on the completions of this level at this difficulty, as
    /// DidCompleteStage reads them.
    /// </summary>
    public (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) PossibleRewards =>
        services.Rewards.GetPossibleRewards(stage, isFirstTime: !DidCompleteStage, Difficulty, isBlitzRewardAvailable: false);

    /// True if the dialog before a dungeon battle has a button that shows the probabilities of the rewards. False for portals and seasonal bosses, whose
    /// rewards aren't random.
    public bool ShouldShowProbabilitiesButton => Dungeon.Category.IsDungeon;

    public RewardsBoosterType RewardBoosterType { get; set; }
    /// <summary>
    /// Empty if the battle costs nothing. An amount of 0 stays 0 with any booster, while an amount
    /// of 6 with a multiplier of 2 shows 12.
    /// </summary>
    public string StartButtonRightText => BattleCurrencyCost < 1 ? "" : BattleCurrencyCost.ToGameString();
    /// <summary>
    /// A price without a currency counts as energy, so the panel and the button have a currency to
    /// work with.
    /// </summary>
    public BattleCurrencyType BattleCurrency => Price.currency ?? BattleCurrencyType.Energy;
    public int BattleCurrencyCost => Price.amount * RewardBoosterType.Multiplier();
    public string BattleConfigKey => PlayerPartyKeyProvider.ROVUVODE_PARTY_KEY;

    public bool ShouldShowPrevButton => Dungeon.Category.AreStagesReplayable && stage.LevelIndex > 0;
    /// <summary>
    /// With 3 as the highest unlocked level, index 2 has a next button and index 3 has none. The
    /// second condition guards the end of the list: at index 9 of 10 levels there is nothing to
    /// step to, whatever is unlocked.
    /// </summary>
    public bool ShouldShowNextButton => stage.LevelIndex < Ladder.maxUnlockedLevel && stage.LevelIndex + 1 < Dungeon.LevelDefinitions.Count;

    /// <summary>
    /// The provider can return null for an unknown type. This class relies on the stage's type
    /// being known, and the members that read the dungeon would throw otherwise.
    /// </summary>
    RovuvodeDefinitionModel Dungeon => services.Dungeons.GetByType(stage.RovuvodeType)!;
    SingleRovuvodeProgressData Ladder => services.Progress.GetRovuvodeProgress(stage.RovuvodeType, Difficulty);
    BattleCompletionStats Best => Ladder.GetTopCompletionStats(stage.LevelIndex);
    bool DidCompleteStage => Ladder.GetTimesCompleted(stage.LevelIndex) > 0;
    (BattleCurrencyType? currency, int amount) Price => services.Costs.GetBattleCurrencyDataForStage(stage, Difficulty);

    public IRewardProbabilitiesViewModel GetRewardProbabilitiesViewModel() => new StageRewardsProbabilitiesViewModel(
        services.Rewards.GetRewardProbabilities(stage, Difficulty), stage.PerDifficultyRewardsConfiguration[Difficulty], TitleText, isDungeon: true);

    public void OnPrevButtonClicked()
    {
        // Repeats the button's condition, because StepTo uses the index unchecked and -1 would
        // throw.
        if (ShouldShowPrevButton) StepTo(stage.LevelIndex - 1);
    }

    public void OnNextButtonClicked()
    {
        if (ShouldShowNextButton) StepTo(stage.LevelIndex + 1);
    }

    public void OnStartButtonClicked()
    {
        // Comes first, so that a refused entry ends here before any battle is created. The title
        // below gets the difficulty in brackets only if the dungeon supports difficulties.
        if (!services.Signals.TryEnterDungeon(Dungeon, stage.LevelIndex, Difficulty)) return;
        var title = GameConsts.Rovuvode.StageShortTitle(Dungeon.DisplayName, stage.LevelIndex + 1) + (SubtitleText is { } subtitle ? $" ({subtitle})" : "");
        var battle = services.Battles.CreateBattleInfo(new(stage, Difficulty)
        {
            battleConfigKey = BattleConfigKey,
            partyKeyPrefix = PlayerPartyKeyProvider.GetRovuvodePartyKeyPrefix(stage.RovuvodeType),
            didCompleteBefore = DidCompleteStage,
            battleTitle = title,
            completionTopPanelState = TopPanelState,
            rewardBoosterType = RewardBoosterType,
        });
        // Has to happen before the battle is handed to the party selection and its bottom actions
        // below.
        if (Dungeon.Category == RovuvodeCategory.SeasonalBoss) battle.PartyKeyPreset = null;
        services.Signals.Fire(new PartySelectionSignal(
            services.PartySelections.Create(battle, services.BottomActions.GetViewModelForPartySelectionScreen(battle))));
    }

    void StepTo(int level)
    {
        // Relies on a stage's LevelIndex being its position in LevelDefinitions.
        Load(Dungeon.LevelDefinitions[level].StageData);
        OnRefreshRequired?.Invoke();
    }

    /// <summary>
    /// Shared by the constructor and StepTo. It raises no event itself, since nobody can have
    /// subscribed yet during construction.
    /// </summary>
    void Load(RovuvodeStageData next)
    {
        stage = next;
        next.GetLastWaveEnemies(enemiesToDisplay, CharacterPreviewsContainerView.MAX_CHARACTERS, Difficulty, services.Characters);
    }

    public sealed record Factory(
        IRovuvodeProgressManager Progress, IRovuvodeDefinitionModelProvider Dungeons, IRovuvodeDifficultyHolder Shown, IBattleCurrencyCostProvider Costs,
        IBattleStageRewardsCalculator<RovuvodeStageData> Rewards, ICharacterFactory Characters,
        IBattleInfoCreator Battles, PartySelectionViewModel.Factory PartySelections,
        IBattleStageFlowBottomActionsViewModelProvider BottomActions, IProjectContextSignalBus Signals)
    {
        public RovuvodeStageInfoViewModel Create(RovuvodeStageData stage, TopPanelState topPanel, RewardsBoosterType booster = RewardsBoosterType.None) =>
            new(this, stage, topPanel, booster);
    }
}
