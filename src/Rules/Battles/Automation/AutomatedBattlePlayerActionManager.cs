using Game.Battles.Actions;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Characters;
using static Game.Battles.Control.BattlePlayerAbilityInput;

namespace Game.Battles.Automation;

/// Chooses actions for all characters without a human player: enemies, summoned or controlled characters, and everyone in the auto-battle. A resumed battle
/// first repeats its recorded decisions.
public sealed class AutomatedBattlePlayerActionManager(BattleEngineUtils battle, IReadOnlyList<BattleDecision>? earlierDecisions = null)
    : IBattlePlayerActionManager
{
    readonly AutomatedBattleActionUtils utils = new(battle);
    ICharacter? previousActingCharacter;

    public bool IsAutomated => true;
    public bool HasRemainingScriptedActions => battle.Decisions.Count < earlierDecisions?.Count;
    public bool HasForcedCharacterTurn => FindForcedCharacter() != null;

    IBattleState State => battle.BattleState;

    public void OnTurnStarted() => previousActingCharacter = null;

    public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken) => new(Decide());

    BattlePlayerAbilityInput Decide()
    {
        battle.Planner.UpdateSnapshot(State.ActingTeamTurnCharacters[0]);
        State.ActingCharacter = FindForcedCharacter();
        if (HasRemainingScriptedActions) return Repeat(earlierDecisions![battle.Decisions.Count], State.ActingCharacter != null);
        return State.ActingCharacter is { } forced ? FindAction(forced) ?? SKIP_CHARACTER_TURN_PLAYER_INPUT : ChooseCharacter();
    }

    BattlePlayerAbilityInput Repeat(BattleDecision decision, bool isForced)
    {
        var input = decision.Repeat(battle);
        if (!isForced && State.ActingCharacter is { } actor) previousActingCharacter = actor;
        return input;
    }

    /// Chooses the best action among all characters who can still act. Prefers the one who acted last.
    BattlePlayerAbilityInput ChooseCharacter()
    {
        var (best, bestScore, chosen) = (default(ActionPlan), float.MinValue, (ICharacter?)null);
        foreach (var character in State.ActingTeamTurnCharacters)
        {
            if (character.ContextData.IsCharacterDisabled) continue;
            State.ActingCharacter = character;
            if (utils.FindStrongest(utils.PlanFor(character, State.HasMovementPerCharacter[character])) is not { Score: var score } plan) continue;
            if (character == previousActingCharacter) score *= ActionPredictionScoreConsts.UsingPreviousCharacterMultiplier;
            if (score > 0 && ShouldWaitForOthers(character)) score *= ActionPredictionScoreConsts.ExtraTurnCasterDeferralMultiplier;
            if (score > bestScore) (best, bestScore, chosen) = (plan, score, character);
        }
        if (chosen == null) return SKIP_TEAM_TURN_PLAYER_INPUT;
        State.ActingCharacter = previousActingCharacter = chosen;
        if (best.StandPosition is not { } standPosition) return utils.Use(best, path: null);

        // If the ability requires moving first, only the move is made now. Afterwards the character is planned again.
        return utils.MoveActionByTarget(utils.PlanFor(chosen, hasMovement: true), standPosition);
    }

    BattlePlayerAbilityInput? FindAction(ICharacter character)
    {
        var hasMovement = State.HasMovementPerCharacter[character];
        foreach (var action in AutomationBattleActionProvider.ForcedControlledActions)
            if (character.ContextData.HoldsModifier(action.ForcedControlledModifier)) return action.Decide(character, hasMovement, utils);
        return utils.TryUsingStrongestActiveAbility(character, hasMovement).Input;
    }

    /// Finds a character that must play by itself: one whom a status controls, a summoned one, or one that a wave has added. Null if there is none.
    ICharacter? FindForcedCharacter()
    {
        foreach (var character in State.ActingTeamTurnCharacters) if (character.IsForceControlledCharacter && CanAct(character)) return character;
        foreach (var summon in State.SpawnedCharacters) if (CanAct(summon.Spawned)) return summon.Spawned;
        foreach (var extra in State.ExtraCharacters) if (CanAct(extra)) return extra;
        return null;

        bool CanAct(ICharacter character) => !character.ContextData.IsCharacterDisabled && State.ActingTeamTurnCharacters.Contains(character);
    }

    /// True if the character can give others a turn, and there are others who should act before that.
    bool ShouldWaitForOthers(ICharacter character)
    {
        if (!CanGiveTurns(character)) return false;
        foreach (var other in State.ActingTeamTurnCharacters)
            if (other != character && !other.ContextData.IsCharacterDisabled && !CanGiveTurns(other)) return true;
        return false;
    }

    static bool CanGiveTurns(ICharacter character)
    {
        foreach (var ability in character.ContextData.CharacterAbilities)
            if (ability.IsActiveAbility && character.ContextData.IsAbilityAvailable(ability)
                && ability.GetFirstActionOfType<BattleAtomicActionGainTurns>()
                    is { TargetSelectionStrategy: not BattleAtomicActionTargetSelectionStrategySelf }) return true;
        return false;
    }
}
