/*
 * Supplies the stage dialog with the texts, enemies, rewards and remaining time of one raid, and
 * handles its start button. The nested Factory holds the shared services and creates a view model
 * for the tower and raid that are active at that moment; the pair stays fixed afterwards. While
 * the view is enabled, a finished construction asks it to refresh, and any change of the attack's
 * state closes it. Starting leads to the party selection, during which a flag on NewRaidChecker
 * tells that class to close the screens if the raid ends.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Empire.Buildings;
using Game.Kit;
using Game.PartySelection;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Probabilities;
using Game.Stages;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Empire.Raids;

/// The content of the stage dialog for the current raid on a tower of the player's kingdom.
public sealed class TowerAttackStageInfoViewModel(TowerAttackStageInfoViewModel.Factory services, TowerStructureManager tower, TowerAttackDefinition raid)
    : IBattleStageInfoViewModel
{
    readonly TowerAttackStageData stageData = services.Battles.CreateStage(tower, raid);
    /// <summary>
    /// Null if no bundle is found for the raid. The reward list is then empty and the probabilities
    /// button hidden.
    /// </summary>
    readonly RewardBundle? rewardBundle = services.Rewards.GetRewardBundle(raid.RewardBundle);

    public event Action? OnRefreshRequired, OnCloseRequested;

    public IBattleStageData StageData => stageData;
    public SagaDifficulty Difficulty => SagaDifficulty.Normal;
    public TopPanelState TopPanelState => RaidBattleFactory.TOWER_TOP_PANEL_STATE;
    public string TitleText => stageData.TitleLocalized;
    public string SubtitleText
        => "Empire.TowerAttackStageInfo.Subtitle".Translate(("attackClass", $"<style={tower.StructureClass}>{tower.StructureClassTranslated}</style>"));
    public string DescriptionText => stageData.DescriptionLocalized;
    public string StageDisclaimerText => tower.FullyQualifiedName;
    /// <summary>
    /// Shows the first wave only, even if the stage has more.
    /// </summary>
    public IReadOnlyList<ICharacter> EnemiesToDisplay => stageData.EnemyWaves(Difficulty, services.Characters, forDisplay: true)[0];
    public long RemainingSeconds => tower.SecondsToAttackWindowEnd;

    /// <summary>
    /// A raid fills only the regular rewards. The null entries stand for no first-time and no blitz
    /// rewards.
    /// </summary>
    public (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) PossibleRewards =>
        ([.. rewardBundle?.GetUniquePossibleRewards() ?? []], null, null);

    public string RewardsTitle => "Empire.TowerAttackStageInfo.Reward".Translate();
    public bool ShouldShowProbabilitiesButton => rewardBundle != null;
    public RewardsBoosterType RewardBoosterType { get; set; }
    public string StartButtonRightText => "";
    public BattleCurrencyType BattleCurrency => BattleCurrencyType.Energy;
    public bool ShouldShowBattleCurrencyIcon => false;
    public int BattleCurrencyCost => 0;
    public string BattleConfigKey => RaidBattleFactory.BattleConfigKey;
    public bool IsAutoBattleAllowed => false;

    /// <summary>
    /// Returns null both without a bundle and for a bundle without probabilities, so callers must
    /// check the result even when the button is visible.
    /// </summary>
    public IRewardProbabilitiesViewModel? GetRewardProbabilitiesViewModel() =>
        rewardBundle?.rewardProbabilities is { } chances ? new RewardProbabilitiesViewModel([chances]) { Title = TitleText } : null;

    /// <summary>
    /// Each subscription made here is undone in OnViewDisabled. Keep the two in step, or a closed
    /// dialog would go on reacting to the tower and to signals.
    /// </summary>
    public void OnViewEnabled()
    {
        services.Signals.Subscribe<TowerAttackStateChangedSignal>(Close);
        // A finished upgrade can raise the tower to the level that the raid requires, so what the
        // dialog shows may be outdated.
        tower.OnConstructionComplete += Refresh;
    }

    public void OnViewDisabled()
    {
        services.Signals.TryUnsubscribe<TowerAttackStateChangedSignal>(Close);
        tower.OnConstructionComplete -= Refresh;
    }

    /// <summary>
    /// Does nothing if no battle can be created for the tower; the dialog then stays open.
    /// </summary>
    public void OnStartButtonClicked()
    {
        if (services.Battles.TryCreateBattle(tower) is not { } battle) return;
        // Must be set while the selection is open, since NewRaidChecker ignores the end of a raid
        // without it. The callback below clears it when the player leaves the selection.
        services.Lookout.IsChoosingDefenders = true;
        services.Signals.Fire(new PartySelectionSignal(
            services.PartySelections.Create(battle, services.BottomActions.GetViewModelForPartySelectionScreen(battle),
            onViewDismissed: () => services.Lookout.IsChoosingDefenders = false, topPanelState: TopPanelState)));
        // Comes after the request for the next screen. If no screen were left and none about to
        // show, NewRaidChecker would clear the flag set above.
        OnCloseRequested?.Invoke();
    }

    /// If the tower must be built or upgraded before it can be defended against the raid, shows it with a button that leads to it, and returns true.
    public bool TryBuildBlockedView(SceneObject place)
    {
        if (!RaidBattleFactory.IsTowerBlocked(tower, raid)) return false;
        var field = place.SunkField().Fill();
        field.Paint(StructurePicture.Of(tower.Instance, raid.TowerLevelRequirement)).Left(120, 136, x: 14);
        field.Text("Empire.TowerBattle.Blocked", TextStyles.Quiet(22)).Aligned(Align.Start).AutoSize(14).Left(270, 32, x: 142, y: 38);
        field.Text($"{tower.FullyQualifiedName}\n{"LevelShort".Translate()} {raid.TowerLevelRequirement}", TextStyles.Strong(30) with { Color = Palette.Worse })
            .Aligned(Align.Start).Wrapped().AutoSize(18).Left(270, 76, x: 142, y: -16);
        field.ActionButton("General.Go", Palette.Blue, textSize: 34).Right(160, 92, x: -18).Clicked += OnBlockedGoClicked;
        return true;
    }

    // This also closes the dialog, since moving to a building closes all screens.
    void OnBlockedGoClicked() => services.Signals.TryFire(new FocusOnStructureInstanceSignal(tower.Instance));

    void Refresh() => OnRefreshRequired?.Invoke();

    /// <summary>
    /// Closes on every change of state, but reports the end of the raid only if the attack window
    /// is no longer active.
    /// </summary>
    void Close(TowerAttackStateChangedSignal signal)
    {
        OnCloseRequested?.Invoke();
        if (!signal.isAttackWindowActive) NewRaidChecker.ShowRaidOver();
    }

    /// <summary>
    /// Doubles as the bundle of services that each view model keeps, so a new dependency is added
    /// here and not to the view model's constructor.
    /// </summary>
    public sealed record Factory(
        TowerAttackOrchestrator Raids, RaidBattleFactory Battles, NewRaidChecker Lookout, IRewardDataContainer Rewards, ICharacterFactory Characters,
        PartySelectionViewModel.Factory PartySelections, IBattleStageFlowBottomActionsViewModelProvider BottomActions, IProjectContextSignalBus Signals)
    {
        /// Creates the view model for the current raid. Null if no tower is under attack.
        public TowerAttackStageInfoViewModel? Create()
            => (Raids.ActiveTowerManager, Raids.ActiveAttack) is ({ } tower, { } raid) ? new(this, tower, raid) : null;
    }
}
