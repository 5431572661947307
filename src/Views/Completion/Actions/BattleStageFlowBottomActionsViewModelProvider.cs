/*
 * Builds the button rows for campaign results and for party selection, and starts battles from the
 * latter. Campaign results are left to CampaignResultActions. On the party selection screen, a
 * click leads through Start, which checks the connection if the mode needs it, then the
 * availability, and only then begins the battle. PartySelectionAcceptedSignal is fired after a
 * successful start; otherwise StayHere ends a planned series. The click handlers share the
 * battleInfo variable and the row, so a change made by one is seen by the others.
 */
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Cloud;
using Game.Empire;
using Game.MultiBattles;
using Game.PartySelection;
using Game.Screens.Dialogs;
using Game.Stages;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Completion.Actions;

sealed class BattleStageFlowBottomActionsViewModelProvider(
    BattleButtonFactory buttons, CampaignResultActions campaign, IProjectContextSignalBus signals, IBattleStarter starter,
    IBattlePreferencesProvider preferences, IUnlockConditionsManager unlocks, IInternetConnectionManager connection, IErrorDialogs errorDialogs,
    BattleStartRulesProvider modes, IMultiBattleSettingsDialogUIController multiBattleSettings, IMultiBattleManager multiBattles)
    : IBattleStageFlowBottomActionsViewModelProvider
{
    public IBattleStageFlowBottomActionsViewModel? GetViewModelForCampaignVictoryScreen(BattleInfo battleInfo) => campaign.AfterVictory(battleInfo);
    public IBattleStageFlowBottomActionsViewModel GetViewModelForCampaignDefeatScreen(BattleInfo battleInfo) => campaign.AfterDefeat(battleInfo);

    public IBattleStageFlowBottomActionsViewModel GetViewModelForAssignmentsPartySelection() => new StageBattleStageFlowBottomActionsViewModel(
        left: new("Done".Translate(), ColorPreset: ButtonColorPreset.Positive) { OnClick = (_, _) => signals.TryFireEmpty<PartySelectionAcceptedSignal>() });

    public IBattleStageFlowBottomActionsViewModel GetViewModelForPartySelectionScreen(BattleInfo battleInfo)
    {
        var mode = modes.Of(battleInfo);
        var isAuto = battleInfo.AutoButtonState == ButtonState.Enabled;
        var (price, icon) = buttons.Price(battleInfo);
        // The click handlers below need the row, but the row needs their buttons first. It is
        // assigned before anyone can click.
        StageBattleStageFlowBottomActionsViewModel row = null!;
        var start = new ButtonData("Start".Translate(), price, ButtonColorPreset.Positive, icon)
        {
            OnClick = (closed, _) => Start(battleInfo, isMultiBattle: false, row.Right, closed),
            HasRewardsBooster = isAuto && mode?.AllowsRewardsBooster(battleInfo) == true,
            RewardsBoosterType = battleInfo.rewardsBoosterType,
        };
        // A battle without a known mode can't be repeated, because a missing mode gives null and
        // not true.
        var canRepeat = isAuto && battleInfo.DidCompleteBefore && mode?.AllowsMultiBattle(battleInfo) == true && unlocks.IsUnlocked(UnlockItemType.MultiBattle);
        // Splits at the first space only: "Serie di battaglie" becomes "Serie" above "di
        // battaglie". A single word stays on one line.
        var title = string.Join('\n', "MultiBattle".Translate().Split(' ', 2));          // in many languages, the text is too long for one line
        var repeat = !canRepeat ? null : new ButtonData(title, ColorPreset: ButtonColorPreset.LightNeutral)
        {
            OnClick = (closed, _) => multiBattleSettings
                .ShowSettings(new(battleInfo, chosen => Start(battleInfo = chosen, isMultiBattle: true, row.Left, closed))).Forget(),
            FontSize = 24,
            SpecialWidth = SpecialWidth.MultiBattle,
        };
        row = new(left: repeat, right: start)
        {
            AutoBattleButtonState = battleInfo.AutoButtonState,
            BattleConfig = battleInfo.BattleConfigKey is { } key ? preferences.GetForConfigId(key) : null,
            QuickBattleToggle = mode?.CreateQuickBattleToggle(battleInfo),
        };
        row.Right.OnRewardBoosterChosen += booster =>
        {
            // A free battle has no price to multiply, so the booster isn't taken over.
            if (price is null) return;
            battleInfo.rewardsBoosterType = booster;
            // The booster has to be stored in the battle first, since Price reads it from there.
            // With a cost of 6 and a multiplier of 2, the button then shows 12.
            row.Right.Mutate(start with { RightText = buttons.Price(battleInfo).Text, RewardsBoosterType = booster });
        };
        return row;
    }

    void Start(BattleInfo battle, bool isMultiBattle, CompletionButtonModel button, CancellationToken closed)
    {
        if (modes.Of(battle)?.NeedsConnection == true) StartIfConnected(battle, isMultiBattle, button, closed).Forget();
        else Start(battle, isMultiBattle);
    }

    /// Checks the connection again and starts the battle. Further clicks are ignored meanwhile.
    async Task StartIfConnected(BattleInfo battle, bool isMultiBattle, CompletionButtonModel button, CancellationToken closed)
    {
        // Also keeps the look from before the loading state, so that it can be restored.
        if (button.Look is not { IsLoading: false } look) return;
        button.Mutate(look with { IsLoading = true });
        bool isConnected;
        try { isConnected = await connection.RefreshConnectionStatusIfNeeded(force: true); }
        finally { button.Mutate(look); }
        // The token is cancelled when the screen is disabled. A player who left during the check
        // must not be sent into a battle.
        if (closed.IsCancellationRequested) StayHere(isMultiBattle);
        else if (isConnected) Start(battle, isMultiBattle);
        else errorDialogs.DisplayConnectionError(() => Start(battle, isMultiBattle), () => StayHere(isMultiBattle));
    }

    void Start(BattleInfo battle, bool isMultiBattle)
    {
        // The availability is checked first, so a battle that has ended is never begun. That check
        // also closes the party selection.
        if (modes.IsStillAvailable(battle) && Begin(battle, isMultiBattle)) signals.TryFireEmpty<PartySelectionAcceptedSignal>();
        else StayHere(isMultiBattle);
    }

    bool Begin(BattleInfo battle, bool isMultiBattle)
    {
        // Set before the start, so that the starter already gets a battle marked as automatic.
        if (isMultiBattle || battle.IsQuickBattle) battle.WasAutoBattleUsed = battle.WasEntirelyAutoBattle = true;
        // Without a mode that supports the battle, the general starter takes over.
        return modes.Of(battle)?.Start(battle, isMultiBattle, starter) ?? starter.StartBattle(battle, isMultiBattle);
    }

    /// Stops a series of automatic battles if the player has left before the first one. Otherwise the series would continue with the next battle of any kind.
    void StayHere(bool isMultiBattle)
    {
        if (!isMultiBattle) return;
        multiBattles.StopMultiBattle(StopReasons.MANUAL);
        multiBattles.ResetData();
    }
}
