/*
 * Shows the player what is possible while the battle waits for input: tile highlights, damage or
 * effect predictions, and info panels. PopulateHighlights fills the dictionaries in uiState and
 * the two per-target dictionaries here; DrawHighlights and DrawPredictions then only read them and
 * pass them to Visuals, so populating has to come first. ClearHighlightsAndPredictions uses the
 * same dictionaries to know which tiles to wipe, so it must run before they are refilled for a new
 * selection. What is shown depends on whether a character is acting and on which tile is being
 * inspected.
 */
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Logging;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Control;

/// The part that shows the possible actions while the battle waits for the player.
public partial class ManualBattlePlayerActionManager
{
    /// <summary>
    /// Separate layers let a tile carry a background highlight, such as a danger zone, and an
    /// action highlight, and let each be cleared on its own.
    /// </summary>
    protected const int HIGHLIGHT_Z = 0, BACKGROUND_HIGHLIGHT_Z = 1;

    /// <summary>
    /// Keyed by tile and filled together with the predictions for the acting character and selected
    /// ability; the entries are outdated once either changes.
    /// </summary>
    readonly Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget = [];
    readonly Dictionary<GridPosition, ActionPredictionResult> actionPredictionResultPerTarget = [];

    /// <summary>
    /// Hook for subclasses to adjust a prediction just before it is shown. Does nothing by default.
    /// </summary>
    protected virtual void AdditionalPredictionMutation(ActionPredictionResult prediction, ICharacter target) { }

    protected virtual void DrawHighlights()
    {
        if (uiState.InfoHighlightPos is { } inspected) Visuals.DrawHighlight(inspected, InfoSelected, HIGHLIGHT_Z);
        // An ability that can only be activated directly has no tiles to pick, so its highlights
        // are dropped below, except on the actor's tiles, which show the actor as selected
        // instead.
        var hasNoTargets = uiState.SelectedAbility?.AbilityFixedData.AllowDirectActivation == CharacterAbilityDirectActivationTypes.OnlyDirect;
        foreach (var position in uiState.HighlightPerTile.Keys)
        {
            var highlight = uiState.GetHighlightForPosition(position);
            // Compares the character on the tile rather than a position, so any tile that the map
            // assigns to the actor qualifies.
            var isActor = State.ActingCharacter is { } actor && Map.GetCharacterOnTile(position) == actor;
            if (hasNoTargets && highlight.IsAbility()) highlight = isActor ? ActingCharacterSelected : None;
            if (highlight != None) Visuals.DrawHighlight(position, isActor ? AsSupport(highlight) : highlight, HIGHLIGHT_Z);
        }
        foreach (var (position, highlight) in uiState.BackgroundHighlightPerTile) Visuals.DrawHighlight(position, highlight, BACKGROUND_HIGHLIGHT_Z);
    }

    /// Replaces the highlight colour for summoning by that for supporting abilities. Used for the summoner's own tile, since no minion can appear there.
    static BattleTileHighlightType AsSupport(BattleTileHighlightType highlight) => highlight switch
    {
        PossibleSpawnAbility => PossibleSupportAbility,
        InstantSpawnAbility => InstantSupportAbility,
        _ => highlight,
    };

    /// <summary>
    /// The availability states must be initialized before the loop reads them. Characters that have
    /// already acted are skipped, so their appearance isn't touched here.
    /// </summary>
    void ShowWhoCanAct()
    {
        actions.InitializeCharacterAvailabilityStates();
        foreach (var (character, availability) in actions.AvailabilityStatePerCharacter)
            if (availability != CharacterAvailabilityState.AlreadyActed)
                Visuals.ToggleCharacterAppearance(character, availability != CharacterAvailabilityState.CanAct);
    }

    /// <summary>
    /// An inspected tile takes precedence over the acting character. Without either, only the
    /// bottom bar is updated.
    /// </summary>
    protected void ShowPanels()
    {
        battleUI.UpdateBottomBar(IsBottomBarAllowed);
        if (infoTile != null) ShowInfo(infoTile);
        else if (State.ActingCharacter is { } actor)
        {
            battleUI.ShowCharacterInfoPanel(actor, State.IsEnemy(actor), didAlreadyAct: false);
            if (IsBottomBarAllowed) battleUI.ShowCharacterAbilities(actor, uiState.SelectedAbility, actions.GetActionableAbilities(actor));
        }
    }

    /// Shows information about the tile's character, or about the tile if there is none. For the player's own characters, also shows why they can't be
    /// selected.
    void ShowInfo(BattleMapTileData tile)
    {
        if (InspectedCharacter is not { } character || !HasInfoPanel(character))
        {
            battleUI.ShowTileInfoPanel(tile);
            return;
        }
        // Characters without an entry get the enum's default value from GetValueOrDefault, so that
        // value also determines what is shown for them.
        HeroBattleLabelType? reason = actions.AvailabilityStatePerCharacter.GetValueOrDefault(character) switch
        {
            CharacterAvailabilityState.AlreadyActed => HeroBattleLabelType.NoActionsLeft,
            CharacterAvailabilityState.CantAct => HeroBattleLabelType.CantAct,
            CharacterAvailabilityState.NothingToDo => HeroBattleLabelType.NothingToDo,
            _ => null,
        };
        if (reason != null) Visuals.AnimateCharacterLabel(character, reason.Value);
        // The flag is set for any of the three reasons, so a character that can't act or has
        // nothing to do is also passed as having acted.
        battleUI.ShowCharacterInfoPanel(character, State.IsEnemy(character), didAlreadyAct: reason != null);
    }

    static bool HasInfoPanel(ICharacter character) => character.IsInteractable || character.IsDragon;

    void PopulateHighlights()
    {
        var highlights = uiState.HighlightPerTile;
        uiState.InfoHighlightPos = infoTile?.Position;
        // The danger zone goes to the background dictionary, so it can share tiles with action
        // highlights. It is added before the check for an actor and thus appears even when nobody
        // is selected yet.
        if (InspectedCharacter is { IsInteractable: true, IsDragon: false } inspected && State.IsEnemy(inspected))
            Map.PopulateDangerZoneTiles(inspected, uiState.BackgroundHighlightPerTile);

        // Without an actor there are no abilities to offer, only characters to select, so the
        // option and prediction dictionaries stay as they are.
        if (State.ActingCharacter is not { } actor)
        {
            Map.PopulateCharacterTiles(State.ActingTeamTurnCharacters, SelectActingCharacter, ActiveCharacterNoActions, HasAvailableActions, highlights);
            return;
        }
        actions.PopulateAvailableActionsUIState(actor, uiState.SelectedAbility, highlights,
            actionOptionPerTarget, actionPredictionResultPerTarget, uiState.BackgroundHighlightPerTile);
        // The actor is left out, since switching to the character that is already acting isn't a
        // choice; its own tiles are handled by the last call.
        var others = State.ActingTeamTurnCharacters.Where(other => other != actor);
        Map.PopulateCharacterTiles(others, SwitchActingCharacter, ActiveCharacterNoActions, HasAvailableActions, highlights);
        Map.PopulateActiveCharacterTiles(actor, highlights);
    }

    /// <summary>
    /// Predictions are only populated while a character is acting, which the non-null
    /// ActingCharacter below relies on. They must be cleared before the actor is unset.
    /// </summary>
    void DrawPredictions()
    {
        foreach (var (position, prediction) in actionPredictionResultPerTarget)
        {
            if (Map.GetCharacterOnTile(position) is not { } target)
            {
                VududuzLogger.LogError("Got prediction for tile without a character, please check this");
                continue;
            }
            AdditionalPredictionMutation(prediction, target);
            Visuals.ShowPrediction(State.ActingCharacter!, target, prediction);
        }
    }

    /// <summary>
    /// The inspected tile's highlight is kept outside both dictionaries, so it needs its own
    /// clearing step.
    /// </summary>
    void ClearHighlightsAndPredictions()
    {
        Visuals.ClearAllPredictions();
        actionOptionPerTarget.Clear();
        actionPredictionResultPerTarget.Clear();
        Clear(uiState.HighlightPerTile, HIGHLIGHT_Z);
        Clear(uiState.BackgroundHighlightPerTile, BACKGROUND_HIGHLIGHT_Z);
        if (uiState.InfoHighlightPos is { } inspected) Visuals.ClearHighlight(inspected, HIGHLIGHT_Z);
        uiState.InfoHighlightPos = null;                          // reset, since the highlights may be cleared again when a tutorial is skipped
    }

    /// <summary>
    /// Wipes the drawn tiles before emptying the dictionary, because its keys are the only record
    /// here of what was drawn on this layer.
    /// </summary>
    void Clear(Dictionary<GridPosition, BattleTileHighlightType> highlights, int layer)
    {
        foreach (var position in highlights.Keys) Visuals.ClearHighlight(position, layer);
        highlights.Clear();
    }
}
