/*
 * Presents a tutorial step whenever the highlights are drawn, and narrows the player's input to
 * it. DrawHighlights picks the step at index next, stores it in presented and moves next on, so
 * the click handlers compare with presented while next already names the following step. PointAt
 * places the hand and records the tile or ability that will be accepted. Steps that end the
 * player's choice continue at the next Ask, while reading steps call DrawHighlights again from
 * their click callbacks. Without a forced step, the normal controls are given back.
 */
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Tutorials;
using static Game.Battles.Control.Scripts.ScriptableBattleAction;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Control.Scripts;

/// The part that shows the hand and the dialog of each step of a tutorial.
public sealed partial class ScriptedBattlePlayerActionManager
{
    /// <summary>
    /// The only tile that OnTileClicked accepts while a position step is forced.
    /// </summary>
    GridPosition forcedPosition;
    CharacterAbility? forcedAbility;
    bool areControlsGivenBack;

    protected override void DrawHighlights()
    {
        // During free play next stays on the free play step, because only forced steps advance it
        // below. If that is step 3, the first drawing after a new wave moves next to 4 and
        // presents step 4 at once.
        if (!isSkipping && hasNextWaveBegun && NextStep?.actionType == ActionType.FreePlayTillNextWave) next++;
        // CanBePlayed reads the highlights, so they must be populated before this method runs, as
        // Ask does.
        if (!isSkipping && NextStep is { } wanted && !CanBePlayed(wanted)) next = steps.Count;        // the step is impossible, so the tutorial ends
        (presented, forcedAbility, hasNextWaveBegun) = (NextStep, null, false);
        // Ask draws the predictions after the highlights, and AdditionalPredictionMutation reads
        // this flag to show a certain kill.
        State.IsGuaranteedKillAction = !isSkipping && presented is { isGuaranteedKillAction: true };
        // Must come before next is advanced, since Report takes next as the number of completed
        // steps.
        Report();
        base.DrawHighlights();
        PauseForReading(ForcedStep is { IsToRead: true });
        if (ForcedStep is not { } step)
        {
            // While skipping, SkipTutorial has already given the controls back.
            if (!isSkipping) GiveBackControls();
            return;
        }

        next++;
        if (areControlsGivenBack) BattleUI.ToggleUIElements(Info, tutorial.Script!.battleConfig);
        areControlsGivenBack = false;
        BattleUI.ToggleAbilityPickerTooltips(false);
        BattleUI.ToggleCameraPanEnabled(false);
        BattleUI.ToggleCharacterInfoPanelBlockingUi(step.actionType != ActionType.CharacterInfoAbility);
        PointAt(step);
        if (step.dialog is [var first, ..])
            dialogPresenter.OnShowDialog(step.dialog, hasDynamicHeight: step.actionType != ActionType.DialogOnly || first.characterId == 0);
    }

    /// Pauses the battle clock while the player reads a dialog of the scripted battle, and resumes it afterwards.
    void PauseForReading(bool isToRead)
    {
        // Two reading steps in a row pause the clock once, and it is resumed only if this method
        // has paused it.
        if (isReading == isToRead) return;
        isReading = isToRead;
        if (isToRead) clock.Pause();
        else clock.Resume();
    }

    /// True if the player can now do what this step of the battle's tutorial asks for. False, for example, if the character or its target is dead or out of
    /// range.
    bool CanBePlayed(ScriptableBattleAction step) => step.actionType switch
    {
        ActionType.SelectCharacter => OfferTo(State.FriendlyActingCharacters, step.characterIndex) is SelectActingCharacter
            or SwitchActingCharacter or ActingCharacterSelected or ActingCharacterSelectedSupport,
        ActionType.PerformAllyAction =>
            OfferTo(State.FriendlyActingCharacters, step.characterIndex) is PossibleSupportAbility or InstantSupportAbility or ActingCharacterSelectedSupport,
        ActionType.PerformAction => OfferTo(State.EnemyActingCharacters, step.characterIndex) is PossibleHarmfulAbility or InstantHarmfulAbility,
        ActionType.SelectEnemyCharacter => OfferTo(State.EnemyActingCharacters, step.characterIndex) != null,
        ActionType.Move => UIState.GetHighlightForPosition(step.position) == PossibleMovement,
        ActionType.SelectAbility => BattleUI.GetAbilityItemAtIndex(step.abilityIndex) != null,
        ActionType.CharacterInfoAbility => BattleUI.GetCharacterInfoAbilityItemAtIndex(step.abilityIndex) != null,
        _ => true,
    };

    /// <summary>
    /// Null if the team has no character at that index, which makes every check in CanBePlayed
    /// fail.
    /// </summary>
    BattleTileHighlightType? OfferTo(IReadOnlyList<ICharacter> team, int index) =>
        team.ElementAtOrDefault(index) is { } character ? UIState.GetHighlightForPosition(Map.GetCharacterPositions(character).Origin) : null;

    void PointAt(ScriptableBattleAction step)
    {
        switch (step.actionType)
        {
            case ActionType.SelectCharacter: PointAt(PlaceAmong(State.FriendlyActingCharacters), SelectActingCharacter); break;
            case ActionType.PerformAllyAction: PointAt(PlaceAmong(State.FriendlyActingCharacters), PossibleSupportAbility); break;
            case ActionType.PerformAction: PointAt(PlaceAmong(State.EnemyActingCharacters), PossibleHarmfulAbility); break;
            case ActionType.SelectEnemyCharacter: PointAt(PlaceAmong(State.EnemyActingCharacters), None); break;
            case ActionType.Move: PointAt(step.position, PossibleMovement); break;
            case ActionType.SelectAbility when BattleUI.GetAbilityItemAtIndex(step.abilityIndex) is { } item:
                // OnAbilitySelected refuses any ability whose fixed data differs from this one's.
                forcedAbility = item.Ability;
                BattleUI.ShowTutorialHand(item, HandPositions.TopRight);
                break;
            case ActionType.CharacterInfoAbility:
                // This click doesn't end the wait for the player, so the callback itself must draw
                // the next step.
                AskForTap(BattleUI.GetCharacterInfoAbilityItemAtIndex(step.abilityIndex), HandPositions.TopRight, DrawHighlights);
                break;
            case ActionType.ClassDiagram:
                // Hides the skip button, which would cover the class diagram.
                BattleUI.ToggleUIElements(Info, new() { isSkipAllowed = false });
                AskForTap(BattleUI.ClassDiagramPanel, HandPositions.BottomRight, DrawHighlights);
                break;

            // These clicks end the player's choice, so the tutorial's next step is shown when he can choose again.
            case ActionType.SkipTurn: AskForTap(BattleUI.SkipButton, HandPositions.TopLeft); break;
            case ActionType.AutoBattleButton: AskForTap(BattleUI.AutoBattleButton, HandPositions.BottomRight); break;
            case ActionType.DialogOnly: Visuals.SetupTutorialBlockingBg(ReadOn, showHand: false); break;
        }

        // Indexes without a check, relying on CanBePlayed having found the character in this
        // drawing.
        GridPosition PlaceAmong(IReadOnlyList<ICharacter> team) => Map.GetCharacterPositions(team[step.characterIndex]).Origin;
    }

    void PointAt(GridPosition tile, BattleTileHighlightType highlight)
    {
        forcedPosition = tile;
        Visuals.ShowTutorialHand(tile, HandPositions.BottomRight);
        // HandleTap acts on this value, so it decides what the click does. A character who is
        // already selected gets SelectActingCharacter, and the click selects him again instead of
        // deselecting him. None makes the click inspect an enemy.
        UIState.HighlightPerTile[tile] = highlight;
        if (highlight != None) Visuals.DrawHighlight(tile, highlight, HIGHLIGHT_Z);
    }

    void AskForTap(ITutorialClickTarget? control, HandPositions handPosition, Action? then = null)
    {
        if (control != null) BattleUI.ShowTutorialHand(control, handPosition, () =>
        {
            // Finishes the old dialog first, because the callback may already show that of the
            // next step.
            dialogPresenter.OnFinishDialog();
            control.SimulatedClick();
            then?.Invoke();
        });
    }

    void ReadOn()
    {
        BattleUI.DismissTooltips();
        dialogPresenter.OnFinishDialog();
        DrawHighlights();
    }

    /// <summary>
    /// Doesn't touch next, which DrawHighlights advanced when it showed the step.
    /// </summary>
    void FinishStep()
    {
        dialogPresenter.OnFinishDialog();
        Visuals.HideTutorialHand();
    }

    void GiveBackControls()
    {
        // Makes the next forced step apply the script's UI settings again.
        areControlsGivenBack = true;
        BattleUI.ToggleAbilityPickerTooltips(true);
        BattleUI.ToggleCameraPanEnabled(true);
        BattleUI.ToggleUIElements(Info, script: null);
    }
}
