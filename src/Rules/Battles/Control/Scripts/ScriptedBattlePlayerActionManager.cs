using Game.Analytics;
using Game.Battles.Automation;
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Tutorials;
using static Game.Battles.Control.Scripts.ScriptableBattleAction;

namespace Game.Battles.Control.Scripts;

/// Lets the player choose actions, but accepts only the next step of a tutorial's script. Each step is shown when the highlights are drawn.
public sealed partial class ScriptedBattlePlayerActionManager(
    BattleEngineUtils battle, IBattleUI battleUI, BattleUIState uiState, IBattleUserInputListener inputListener, IBattlePlayerActionManager autoActionManager,
    BattleTutorialScript tutorial, IScriptDialogPresenter dialogPresenter, BattleClock clock, IAnalyticsManager analytics)
    : ManualBattlePlayerActionManager(battle, battleUI, uiState, inputListener, autoActionManager), IBattlePlayerActionManager, IBattleListener
{
    readonly IReadOnlyList<ScriptableBattleAction> steps = tutorial.Script?.battleConfig.actions ?? [];

    ScriptableBattleAction? presented;
    int next, reported;
    bool isSkipping, hasNextWaveBegun, isReading, isOver;

    public override bool HasRemainingScriptedActions => next < steps.Count && !tutorial.IsCompleted;
    protected override bool IsBottomBarAllowed => isSkipping || NextStep is not { shouldHideSkills: true };
    ScriptableBattleAction? NextStep => steps.ElementAtOrDefault(next);

    /// The step of the tutorial that the player must perform now in the battle. Null while he can choose freely.
    ScriptableBattleAction? ForcedStep => isSkipping || presented?.actionType == ActionType.FreePlayTillNextWave ? null : presented;

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        BattleUI.OnSkipTutorial -= SkipTutorial;
        if (active) BattleUI.OnSkipTutorial += SkipTutorial;
        else State.IsGuaranteedKillAction = false;
    }

    public void OnScriptLeft()
    {
        if (tutorial.Script == null || isOver) return;
        isOver = true;
        tutorial.MarkScriptedBattleAsComplete();
        GiveBackControls();
    }

    /// Ends the tutorial's script for the battle after its last step, since the battle may end before the player can choose again.
    public void OnTurnTaken()
    {
        if (next >= steps.Count) OnScriptLeft();
    }

    /// Resumes a skipped tutorial script at the start of a wave. If the ability for its next step isn't ready, skips on to the next checkpoint instead.
    public void OnWaveStarted(int wave, int totalWaves)
    {
        hasNextWaveBegun = presented?.actionType == ActionType.FreePlayTillNextWave;
        if (!isSkipping) return;
        if (NextStep?.unlockCondition is { shouldCheck: true } needed && State.FriendlyActingCharacters.ElementAtOrDefault(needed.characterIndex)
            ?.ContextData.CharacterAbilities.ElementAtOrDefault(needed.abilityIndex) is not { CurrentCooldown: < 1 }) SkipToCheckpoint();
        else isSkipping = false;
    }

    protected override void OnTileClicked(GridPosition position)
    {
        if (ForcedStep is { } step)
        {
            if (!step.IsPositionAction || position != forcedPosition)
            {
                Visuals.PulseTutorialHand();
                return;
            }
            FinishStep();
            BattleUI.ToggleCameraPanEnabled(true);
        }
        base.OnTileClicked(position);
    }

    protected override bool OnAbilitySelected(CharacterAbility ability)
    {
        if (ForcedStep == null) return base.OnAbilitySelected(ability);
        if (ability.AbilityFixedData != forcedAbility?.AbilityFixedData)
        {
            Visuals.PulseTutorialHand();
            return false;
        }
        FinishStep();
        return base.OnAbilitySelected(ability);
    }

    protected override void OnSkipClicked()
    {
        if (ForcedStep is null or { actionType: ActionType.SkipTurn }) base.OnSkipClicked();
        else Visuals.PulseTutorialHand();
    }

    protected override void AdditionalPredictionMutation(ActionPredictionResult prediction, ICharacter target)
    {
        if (!State.IsGuaranteedKillAction) return;
        var targetResult = prediction.GetOrCreateTargetResult(target);
        (targetResult.isGuaranteedKill, targetResult.minHealthDelta, targetResult.maxHealthDelta) = (true, -int.MaxValue, -int.MaxValue);
    }

    void SkipTutorial()
    {
        SkipToCheckpoint();
        isSkipping = true;
        GiveBackControls();
        FinishStep();
        if (IsAsking) ShowPanels();
        DrawHighlights();
    }

    void SkipToCheckpoint()
    {
        while (next < steps.Count && steps.ElementAtOrDefault(++next) is { isCheckpoint: false }) { }
    }

    /// Reports the completed steps of a tutorial battle to analytics. A step is completed when the next one is shown.
    void Report()
    {
        var type = tutorial.Script!.tutorialConfig.tutorialType;
        if (next == 0) analytics.ReportTutorialStart(type);
        if (next <= reported) return;
        reported = next;
        analytics.ReportTutorialStepComplete(type, next - 1, isLastStep: next == steps.Count, isSkipping);
        if (next == steps.Count) analytics.ReportTutorialCompleted(type, isSkipping, isCheckpoint: false);
    }
}
