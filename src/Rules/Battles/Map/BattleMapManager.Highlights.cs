/*
 * Decides how the tiles of the battle map are highlighted while a player picks a move, an ability
 * or a target, or looks at a danger zone. The Populate methods write into dictionaries that the
 * caller owns and don't clear them, so the order of calls decides which highlight a tile ends up
 * with. The two methods for available abilities differ just in the planner they ask for, and share
 * PopulateTargets, which also fills in the action and the prediction for a tile. The danger zone
 * methods choose the candidate tiles and leave the test of each to PopulateDangerZone.
 */
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Logging;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Map;

public sealed partial class BattleMapManager
{
    /// <summary>
    /// Without a separate character for the team check, the actor himself is used.
    /// </summary>
    public float CalcLocationPredictionScore(GridPosition actingPosition, bool isInstant,
        ICharacter actor, CharacterAbility? ability, ICharacter? characterForTeamCheck) =>
        battle.Planner.ScorePlace(actingPosition, isInstant, actor, ability, characterForTeamCheck ?? actor);

    public void PopulateMovementTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        // GetMovementRange clears the list it gets and fills it with positions, so they are
        // collected here first and then written over any highlights these tiles already have.
        var range = new List<GridPosition>();
        GetMovementRange(character, range);
        foreach (var position in range) highlightPerTile[position] = PossibleMovement;
    }

    public void PopulateAvailableAbilityTiles(ICharacter character, CharacterAbility ability, bool hasMovement,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget,
        Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget)
    {
        // Plans from the character's current situation, and hasMovement decides whether walking
        // first is considered.
        PopulateTargets(battle.Planner.PlanFor(character, hasMovement), character, ability, highlightPerTile, actionOptionPerTarget, predictionResultPerTarget);
    }

    public void PopulateAvailableInstantAbilityTilesOnly(ICharacter character, CharacterAbility ability, GridPosition standPosition,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget,
        Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget)
    {
        // Plans as if the character stood at standPosition, wherever he is now.
        PopulateTargets(battle.Planner.PlanFrom(character, standPosition), character,
            ability, highlightPerTile, actionOptionPerTarget, predictionResultPerTarget);
    }

    /// <summary>
    /// Sorts the planner's candidate tiles into usable, hidden or irrelevant ones. A usable tile
    /// gets a highlight and an action, and also a prediction if the caller passed a dictionary for
    /// it.
    /// </summary>
    void PopulateTargets(CharacterActionPlanner planner, ICharacter character, CharacterAbility ability,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile,
        Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget, Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget)
    {
        var ownTarget = FindOwnTarget(character, ability);
        foreach (var tile in planner.FindTargets(ability))
        {
            var position = tile.Position;
            // If the ability picks its own target, tiles without that character are skipped. All
            // tiles of a large target still pass, because they hold the same character.
            if (ownTarget != null && GetCharacterOnTile(position) != ownTarget) continue;
            var (here, afterWalking, isHidden) = planner.LookAt(ability, position);
            if (here || afterWalking)
            {
                // A tile without a plan, or with a meaningless one, is left as it was and isn't
                // marked as hidden either.
                if (planner.Plan(ability, position, isForPlayer: true) is not { IsMeaningless: false } plan) continue;

                // A click on the hero's own tile uses the ability without moving. If it has no effect there, the tile isn't highlighted.
                if (plan.StandPosition != null && GetCharacterOnTile(position) == character) continue;
                // No stand position means that the ability is used without walking, which selects
                // the instant highlight.
                var highlight = GetHighlightForAbility(ability, isInstant: plan.StandPosition == null, isConfirm: false);

                // Abilities such as a taunt are used on the hero's own tile, but don't harm him.
                highlightPerTile[position] = highlight == InstantHarmfulAbility
                    && GetCharacterOnTile(position) == character ? InstantSupportAbility : highlight;
                // The path stays null when no walking is needed. PopulateActionConfirmationTiles
                // later draws the same path and target from this option.
                actionOptionPerTarget[position] = new()
                {
                    target = GetCharacterOnTile(position),
                    targetPosition = position,
                    path = plan.StandPosition is { } standPosition ? planner.PathTo(standPosition) : null,
                    isMovementSeparate = true,
                };
                // Checks the stored highlight rather than the local one, because the two differ on
                // the character's own tile.
                if (predictionResultPerTarget != null && highlightPerTile[position].HasDisplayedPrediction())
                    predictionResultPerTarget[position] = planner.Show(plan);
            }
            else if (GetCharacterOnTile(position) == character) highlightPerTile[position] = SwitchActingCharacter;
            else if (isHidden) highlightPerTile.TryAdd(position, NotInSight);
        }
    }

    /// The target that the ability's first action chooses itself. The remaining actions use the same one. Null if that action doesn't choose a target.
    ICharacter? FindOwnTarget(ICharacter character, CharacterAbility ability) =>
        ability.Steps is [{ Conditions: [], Actions: [var first, ..] }, ..]
            ? first.FindOwnTarget(battle.ExecutionContexts.Create(character, new(), ability)) : null;

    /// <summary>
    /// Marks the way and then the target, so the target's highlight wins if the path ends on it.
    /// </summary>
    public void PopulateActionConfirmationTiles(ICharacter character, CharacterAbility ability, BattleActionOption actionOption,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        // An option without a path marks no way. Occupied tiles on the path keep their highlight.
        foreach (var position in actionOption.path ?? []) if (GetCharacterOnTile(position) == null) highlightPerTile[position] = PossibleMovement;
        // The target is checked again here. If it is invalid, an error is logged and the path
        // tiles marked above remain.
        if (IsValidTargetDirectly(character, actionOption.targetPosition, ability.TargetType))
            highlightPerTile[actionOption.targetPosition] = GetHighlightForAbility(ability, isInstant: false, isConfirm: true);
        else VududuzLogger.LogError($"Attempted to populate action confirmation tiles for invalid target: {actionOption.targetPosition}");
    }

    public void PopulateDangerZoneTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        var planner = battle.Planner.PlanFor(character, hasMovement: true);
        // & binds tighter than |: tiles to stand on count if they are within the turn, while
        // targetable characters count at any distance. The character's own tiles are removed from
        // both.
        var tiles = (Area.Occupiable & planner.WithinTurn | Targetable) & ~TilesOf(GetCharacterPositions(character));
        // An attack with both ranges is found twice and marks the same tiles again, which changes
        // nothing.
        foreach (var ability in new[] { FindAttack(character, CharacterAbilityRangeType.Ranged), FindAttack(character, CharacterAbilityRangeType.Melee) })
            if (ability != null) PopulateDangerZone(planner, ability, tiles, highlightPerTile);
    }

    /// <summary>
    /// Evaluates the ability without movement. Unlike in PopulateDangerZoneTiles, the character's
    /// own tiles aren't removed.
    /// </summary>
    public void PopulateMassAbilityDangerZoneTiles(ICharacter character, CharacterAbility ability,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, IReadOnlyDictionary<GridPosition, BattleTileHighlightType> negatingHighlightPerTile)
    {
        var shown = Targetable;
        // A negating highlight hides free tiles alone. Tiles of targetable characters are already
        // in the set and stay.
        foreach (var tile in Free) if (!negatingHighlightPerTile.ContainsKey(Area.PositionOf(tile))) shown |= TileSet.Of(tile);
        PopulateDangerZone(battle.Planner.PlanFor(character, hasMovement: false), ability, shown, highlightPerTile);
    }

    public void PopulateReachTiles(ICharacter character, CharacterAbility ability, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        // Goes through the actions of all steps and lets those that have targets mark their reach
        // themselves, each with a new context.
        foreach (var action in ability.Steps.SelectMany(step => step.Actions).OfType<BattleAtomicActionTargeted>())
            action.PopulateReach(battle.ExecutionContexts.Create(character, new(), ability), highlightPerTile);
    }

    public void PopulateCharacterTiles(IEnumerable<ICharacter> characters, BattleTileHighlightType highlightType, BattleTileHighlightType otherHighlightType,
        Predicate<ICharacter> predicate, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        // Fills just the tiles without a highlight, so if two calls or characters compete for a
        // tile, the first one wins.
        foreach (var character in characters)
            foreach (var position in GetCharacterPositions(character).Positions)
                if (highlightPerTile.GetValueOrDefault(position) == None)
                    highlightPerTile[position] = predicate(character) ? highlightType : otherHighlightType;
    }

    /// <summary>
    /// Depends on what is already in the dictionary, so it has to run after the ability tiles are
    /// filled in.
    /// </summary>
    public void PopulateActiveCharacterTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        foreach (var position in GetCharacterPositions(character).Positions)
        {
            var highlight = highlightPerTile.GetValueOrDefault(position);
            // PopulateTargets turns a harmful instant highlight on the character's own tile into a
            // supportive one, so the harmful one isn't expected here. An unexpected highlight is
            // reported and left in place.
            if (highlight is None or SwitchActingCharacter) highlightPerTile[position] = ActingCharacterSelected;
            else if (highlight == InstantSupportAbility) highlightPerTile[position] = ActingCharacterSelectedSupport;
            else if (highlight is not (ActingCharacterSelected or ActingCharacterSelectedSupport or InstantSpawnAbility))
                VududuzLogger.LogReportedErrorOnce($"Character {character.BaseData.displayName} has invalid highlight type in its position: {highlight}",
                    $"invalid-highlight-{character.BaseData.displayName}-{highlight}");
        }
    }

    /// <summary>
    /// The tiles of characters who are interactable and not untargetable.
    /// </summary>
    TileSet Targetable
    {
        get
        {
            var tiles = default(TileSet);
            foreach (var tile in Occupied) if (occupants[tile] is { IsInteractable: true, HasUntargetableModifier: false }) tiles |= TileSet.Of(tile);
            return tiles;
        }
    }

    void PopulateDangerZone(CharacterActionPlanner planner, CharacterAbility ability, TileSet tiles,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile)
    {
        // One of the first two flags is enough. A tile that is merely hidden isn't marked as
        // dangerous.
        foreach (var tile in tiles)
            if (planner.LookAt(ability, Area.PositionOf(tile)) is (true, _, _) or (_, true, _)) highlightPerTile[Area.PositionOf(tile)] = DangerZone;
    }

    /// The character's attack with this range, melee or ranged, or an attack with both ranges. Null if he has none.
    static CharacterAbility? FindAttack(ICharacter character, CharacterAbilityRangeType rangeType)
    {
        // Ruling out the opposite range, instead of asking for the wanted one, also admits mixed
        // attacks. For Melee, other is Ranged: Melee and Any pass, Ranged doesn't. The first match
        // in the list is used.
        var other = rangeType == CharacterAbilityRangeType.Melee ? CharacterAbilityRangeType.Ranged : CharacterAbilityRangeType.Melee;
        return character.ContextData.CharacterAbilities.Find(ability => ability.RangeType != other && ability.RangeType != CharacterAbilityRangeType.Self
            && ability.TargetType is not (CharacterAbilityTargetType.Ally or CharacterAbilityTargetType.Object));
    }

    /// <summary>
    /// isInstant takes precedence over isConfirm. Walking has no instant variant, so isInstant has
    /// no effect on it. An unknown category throws.
    /// </summary>
    static BattleTileHighlightType GetHighlightForAbility(CharacterAbility ability, bool isInstant, bool isConfirm) => ability.Category switch
    {
        AbilityCategory.Harmful => isInstant ? InstantHarmfulAbility : isConfirm ? ConfirmHarmfulAbility : PossibleHarmfulAbility,
        AbilityCategory.Support => isInstant ? InstantSupportAbility : isConfirm ? ConfirmSupportAbility : PossibleSupportAbility,
        AbilityCategory.Spawn => isInstant ? InstantSpawnAbility : isConfirm ? ConfirmSpawnAbility : PossibleSpawnAbility,
        AbilityCategory.Walk => isConfirm ? ConfirmMovement : PossibleMovement,
        _ => throw new ArgumentOutOfRangeException(nameof(ability), ability.Category, null),
    };
}
