/*
 * Works out, for each character of the side whose turn it is, whether he can still act and with
 * which abilities. InitializeCharacterAvailabilityStates rebuilds two dictionaries, and the query
 * methods only read them, so their answers are as old as its last run. To test an ability it fills
 * temporary tile maps through PopulateAvailableActionsUIState, the same method that collects the
 * tiles for display. An ability therefore counts as usable exactly when its highlights say so,
 * apart from the extra check in IsChargeInVain.
 */
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Atomics;

public enum CharacterAvailabilityState { CanAct, AlreadyActed, CantAct, NothingToDo }

/// Determines the available actions of the active side, for display.
public sealed class CommonBattleActionUtils(BattleEngineUtils battle)
{
    /// <summary>
    /// Holds entries only for characters who have their turn left and aren't disabled;
    /// GetActionableAbilities returns an empty list for the others.
    /// </summary>
    readonly Dictionary<ICharacter, List<(CharacterAbility Ability, bool HasGuaranteedKill)>> actionableAbilities = [];
    readonly Dictionary<ICharacter, CharacterAvailabilityState> availabilityStates = [];

    public IReadOnlyDictionary<ICharacter, CharacterAvailabilityState> AvailabilityStatePerCharacter => availabilityStates;

    public IReadOnlyList<(CharacterAbility Ability, bool HasGuaranteedKill)> GetActionableAbilities(ICharacter character)
        => actionableAbilities.GetValueOrDefault(character, []);
    public bool HasAnyActionableAbilities(ICharacter character) => GetActionableAbilities(character).Count > 0;
    public bool IsAbilityActionable(ICharacter character, CharacterAbility ability) => GetActionableAbilities(character).Any(known => known.Ability == ability);

    /// Updates which characters can still act. Must be called after every action.
    public void InitializeCharacterAvailabilityStates()
    {
        var state = battle.BattleState;
        availabilityStates.Clear();
        actionableAbilities.Clear();
        foreach (var character in state.IsEnemyTurn ? state.EnemyActingCharacters : state.FriendlyActingCharacters)
        {
            var hasTurn = state.ActingTeamTurnCharacters.Contains(character);
            // Has to be filled before the state is chosen below, because HasAnyActionableAbilities
            // reads it. The spread runs the lazy search at once, while the battle state is
            // current.
            if (hasTurn && !character.ContextData.IsCharacterDisabled) actionableAbilities[character] = [.. FindActionableAbilities(character)];
            // The order of the cases matters: a disabled character whose turn is already used up
            // is AlreadyActed, not CantAct.
            availabilityStates[character] = !hasTurn ? CharacterAvailabilityState.AlreadyActed
                : character.ContextData.IsCharacterDisabled ? CharacterAvailabilityState.CantAct
                : HasAnyActionableAbilities(character) ? CharacterAvailabilityState.CanAct
                : CharacterAvailabilityState.NothingToDo;
        }
    }

    /// Collects the tiles that the character can move to, and those on which he can use the ability.
    public void PopulateAvailableActionsUIState(ICharacter character, CharacterAbility? selectedAbility,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile,
        Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget, Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget = null,
        Dictionary<GridPosition, BattleTileHighlightType>? backgroundHighlightPerTile = null)
    {
        var (map, hasMovement) = (battle.BattleMapManager, battle.BattleState.HasMovementPerCharacter[character]);
        // Movement tiles are added even if no ability is selected. The dictionaries belong to the
        // caller and aren't cleared here, so he must pass empty ones to get a fresh result.
        if (hasMovement) map.PopulateMovementTiles(character, highlightPerTile);
        if (selectedAbility == null) return;
        map.PopulateAvailableAbilityTiles(character, selectedAbility, hasMovement, highlightPerTile, actionOptionPerTarget, predictionResultPerTarget);
        // The background is optional, and FindActionableAbilities leaves it out because it needs
        // only the highlights and predictions.
        if (backgroundHighlightPerTile == null) return;
        if (selectedAbility.RangeType == CharacterAbilityRangeType.Self) map.PopulateReachTiles(character, selectedAbility, backgroundHighlightPerTile);
        if (selectedAbility.RangeType is CharacterAbilityRangeType.Unlimited or CharacterAbilityRangeType.UnlimitedMelee)
            map.PopulateMassAbilityDangerZoneTiles(character, selectedAbility, backgroundHighlightPerTile, highlightPerTile);
    }

    IEnumerable<(CharacterAbility, bool)> FindActionableAbilities(ICharacter character)
    {
        foreach (var ability in character.ContextData.CharacterAbilities)
        {
            if (!ability.IsActiveAbility || !character.ContextData.IsAbilityAvailable(ability)) continue;
            // Each ability gets new dictionaries, since tiles left over from the previous one
            // would make it look usable.
            var highlights = new Dictionary<GridPosition, BattleTileHighlightType>();
            var predictions = new Dictionary<GridPosition, ActionPredictionResult>();
            PopulateAvailableActionsUIState(character, ability, highlights, [], predictions);
            // One actionable tile is enough. The kill flag is set if at least one predicted target
            // is sure to die, not all of them.
            if (highlights.Values.Any(highlight => highlight.IsActionable(ability.RangeType)) && !IsChargeInVain(character, ability, highlights))
                yield return (ability, predictions.Values.Any(prediction => prediction.HasGuaranteedKill));
        }
    }

    /// True if the character can't use an ability with which he runs to an enemy and hits him, because no enemy is reachable. Moving first doesn't help,
    /// since such abilities have an unlimited range.
    bool IsChargeInVain(ICharacter character, CharacterAbility ability, Dictionary<GridPosition, BattleTileHighlightType> highlights)
    {
        // Applies only to abilities that combine this range with a move to the target. A
        // highlighted ability tile already proves that there is a target, which saves the path
        // search below.
        if (ability.RangeType != CharacterAbilityRangeType.UnlimitedMelee || !ability.HasActionOfType<BattleAtomicActionMoveToTarget>()
            || highlights.Values.Any(highlight => highlight.IsAbility())) return false;
        // A character who can't move never reaches anyone. Otherwise a single enemy who is
        // interactable, targetable and has a path to him makes the charge possible, and the search
        // stops there.
        return !character.CanMove || !battle.BattleState.GetCharacterActingTeam(character, isOppositeTeam: true).Any(enemy =>
            enemy is { IsInteractable: true, HasUntargetableModifier: false } && battle.BattleMapManager.GetShortestPathToTarget(character, enemy, []) != null);
    }
}
