/*
 * Turns clicks on the board and the battle UI into one pending result, and that result into an
 * action. Listen connects handlers that store playerActionResult; WaitForPlayer polls it and Ask
 * passes it to Handle. Handle either returns an input, which ends GetPlayerAction, or changes the
 * selection and returns null, after which the player is normally asked again with fresh
 * highlights. A tapped tile is judged by its current highlight, so Ask fills the highlights before
 * the wait and clears them only after Handle.
 */
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Control.BattlePlayerAbilityInput;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Control;

/// The part that interprets clicks on the board. The first click on a target performs the action, without confirmation.
public partial class ManualBattlePlayerActionManager
{
    /// <summary>
    /// Holds one result: a later event overwrites an earlier one that WaitForPlayer has not read
    /// yet.
    /// </summary>
    PlayerActionResult? playerActionResult;

    enum ResultType { Skip, TileClicked, AbilitySelected, AutoBattleActivated, AbilityActivated, ClickedOutOfBounds, DeleteCharacter }

    protected virtual void OnSkipClicked() => playerActionResult = new(ResultType.Skip);

    protected virtual void OnTileClicked(GridPosition position) =>
        playerActionResult = new(Map.GetTileData(position, allowDragons: true) == null ? ResultType.ClickedOutOfBounds : ResultType.TileClicked, position);

    /// <summary>
    /// Changes the selected ability at once. Handle has no case for AbilitySelected and returns
    /// null, so the next Ask draws the highlights of the new ability. An override can return false
    /// to refuse the choice.
    /// </summary>
    protected virtual bool OnAbilitySelected(CharacterAbility ability)
    {
        uiState.SelectedAbility = ability;
        playerActionResult = new(ResultType.AbilitySelected);
        return true;
    }

    void OnAbilityActivated(CharacterAbility _) => playerActionResult = new(ResultType.AbilityActivated);
    void OnDeleteCharacter() => playerActionResult = new(ResultType.DeleteCharacter);
    void OnAutoBattleActivated() => playerActionResult = new(ResultType.AutoBattleActivated);

    /// <summary>
    /// Must alternate with StopListening, which SetActive ensures through isActive; a second call
    /// in a row would run each handler twice per event.
    /// </summary>
    void Listen()
    {
        inputListener.OnTileClicked += OnTileClicked;
        battleUI.OnSkipTurn += OnSkipClicked;
        battleUI.OnDeleteCharacter += OnDeleteCharacter;
        battleUI.OnAbilitySelected += OnAbilitySelected;
        battleUI.OnAbilityActivated += OnAbilityActivated;
        battleUI.OnAutoBattleActivated += OnAutoBattleActivated;
    }

    void StopListening()
    {
        inputListener.OnTileClicked -= OnTileClicked;
        battleUI.OnSkipTurn -= OnSkipClicked;
        battleUI.OnDeleteCharacter -= OnDeleteCharacter;
        battleUI.OnAbilitySelected -= OnAbilitySelected;
        battleUI.OnAbilityActivated -= OnAbilityActivated;
        battleUI.OnAutoBattleActivated -= OnAutoBattleActivated;
    }

    /// Converts the player's choice to an action. Null if he has only selected something.
    BattlePlayerAbilityInput? Handle(PlayerActionResult result)
    {
        switch (result.Type)
        {
            case ResultType.TileClicked:
                return HandleTap(result.ClickedTile);
            case ResultType.AbilityActivated when State.ActingCharacter != null:
                return UseWithoutAim();
            case ResultType.Skip:
                infoTile = null;
                return SKIP_TEAM_TURN_PLAYER_INPUT;
            // The pattern reads the inspected character before infoTile is cleared, since
            // InspectedCharacter is derived from infoTile.
            case ResultType.DeleteCharacter when InspectedCharacter is { } deleted:
                (State.ActingCharacter, infoTile) = (deleted, null);
                return KILL_CHARACTER_PLAYER_INPUT;
            // GetPlayerAction checks for this type before it looks at the input, so null doesn't
            // lead to another question here.
            case ResultType.AutoBattleActivated:
                infoTile = null;
                return null;
            case ResultType.ClickedOutOfBounds:
                (State.ActingCharacter, infoTile) = (null, null);
                return null;
            default:
                return null;
        }
    }

    BattlePlayerAbilityInput? HandleTap(GridPosition position)
    {
        switch (uiState.GetHighlightForPosition(position))
        {
            // Inspecting a tile also keeps WaitForPlayer from skipping the turn when nobody can
            // act, because it skips only while infoTile is null.
            case None or ActiveCharacterNoActions or NotInSight:
                (State.ActingCharacter, infoTile) = (null, Map.GetTileData(position, allowDragons: true));
                return null;
            case InfoSelected:
                infoTile = null;
                return null;
            case ActingCharacterSelected:
                State.ActingCharacter = null;
                return null;
            // The actor must be set first, since SelectAbilityAutomatically chooses for
            // State.ActingCharacter.
            case SelectActingCharacter or SwitchActingCharacter:
                (State.ActingCharacter, infoTile) = (Map.GetCharacterOnTile(position), null);
                SelectAbilityAutomatically();
                return null;
            case PossibleMovement:
                return MoveTo(State.ActingCharacter!, position);
            case PossibleHarmfulAbility or PossibleSupportAbility or PossibleSpawnAbility:
                // A target without an entry, or whose option has no path, gives a null path, so
                // the ability is used without walking.
                return UseAbility(position, actionOptionPerTarget.GetValueOrDefault(position)?.path);
            case ActingCharacterSelectedSupport or InstantHarmfulAbility or InstantSupportAbility or InstantSpawnAbility:
                return UseAbility(position, path: null);
            default:
                return null;
        }
    }

    BattlePlayerAbilityInput MoveTo(ICharacter actor, GridPosition position) => new()
    {
        ability = actor.MoveAbility,
        actionOption = new() { targetPosition = position, path = battle.Planner.PlanFor(actor, hasMovement: true).PathTo(position) },
    };

    /// Uses an ability that needs no target. If it reaches nobody from here, the hero moves first, as after a click on a highlighted tile.
    BattlePlayerAbilityInput UseWithoutAim()
    {
        // With two targets that both need a path, the hero walks for the first one enumerated. If
        // one of them has a null path, the ability is used from here. The count is checked because
        // All is true for an empty collection, and First would then throw.
        var needsWalking = actionOptionPerTarget.Count > 0 && actionOptionPerTarget.Values.All(option => option.path != null);
        if (!needsWalking) return new() { ability = uiState.SelectedAbility, actionOption = new() };
        var (position, walk) = actionOptionPerTarget.First();
        return UseAbility(position, walk.path);
    }

    BattlePlayerAbilityInput UseAbility(GridPosition position, IReadOnlyList<GridPosition>? path) => new()
    {
        ability = uiState.SelectedAbility,
        actionOption = new() { target = Map.GetCharacterOnTile(position), targetPosition = position, path = path, isMovementSeparate = true },
    };

    readonly record struct PlayerActionResult(ResultType Type, GridPosition ClickedTile = default);
}
