using Game.Battles.Actions;
using Game.Battles.Execution;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// The possible actions of one character, with their targets and tiles. Created by `ActionPlanner`.
public sealed class CharacterActionPlanner
{
    readonly BattleEngineUtils battle;
    readonly BattlefieldSnapshot battlefieldSnapshot;
    readonly AbilityReachCache abilityReachCache;
    readonly TileScorer tileScorer;
    readonly MovementRange range = new();
    readonly DistanceField distanceField = new();
    readonly CharacterAbilityExecutionDTO context = new();
    readonly BattleActionOption option = new();
    readonly GridPosition[] step = new GridPosition[1];
    readonly List<BattleMapTileData> targets = [];

    /// The predicted results of the considered ability, by the tile from which it is used. The first one is for the actor's current tile.
    readonly List<AbilityPrediction> predictions = [new()];
    ICharacter actor = null!;
    CharacterPositions positions = null!;
    GridPosition aim;
    GridPosition? assumedPosition;
    ICharacter? targetCharacter;
    CharacterAbility? currentAbility;
    TileSet own, stands, usable;
    bool isOtherElsewhere, looksForVictims;
    int predictionsCount;

    internal CharacterActionPlanner(BattleEngineUtils battle, BattlefieldSnapshot battlefieldSnapshot)
    {
        (this.battle, this.battlefieldSnapshot) = (battle, battlefieldSnapshot);
        abilityReachCache = new(battle);
        tileScorer = new(battle, battlefieldSnapshot, abilityReachCache);
    }

    public ICharacter Actor => actor;

    IBattleMapManager Map => battle.BattleMapManager;

    /// The tiles that the actor could reach in this turn by walking and then using an ability, if nothing stood in the way.
    public TileSet WithinTurn
    {
        get
        {
            var within = default(TileSet);
            foreach (var tile in own) within |= Map.Area.Within(tile, actor.CurrentMoveRange + actor.CurrentSkillRange);
            return within;
        }
    }

    internal void Begin(ICharacter actor, bool hasMovement)
    {
        (this.actor, assumedPosition, currentAbility, usable) = (actor, null, null, ~default(TileSet));
        positions = Map.GetCharacterPositions(actor);
        own = Map.TilesOf(positions);
        stands = default;
        if (hasMovement && actor.CanMove)
        {
            range.Explore(Map, actor);
            foreach (var tile in range.Tiles) stands |= TileSet.Of(tile);
        }
        else range.Clear();
        looksForVictims = ActionPredictionResult.DoesCharacterHasKillStreak(actor);
        isOtherElsewhere = actor.ContextData.CharacterStatuses.Exists(static status => status.IsLocationBased);
        tileScorer.SetActor(actor);
    }

    internal void AssumePosition(GridPosition standPosition)
    {
        (positions, assumedPosition) = (new([standPosition]), standPosition);
        own = Map.TilesOf(positions);
    }

    public GridPosition[] PathTo(GridPosition position) => range.PathTo(Map.Area.NumberOf(position));

    /// The tiles that are valid targets, whether in range or not.
    public List<BattleMapTileData> FindTargets(CharacterAbility ability)
    {
        targets.Clear();
        if (ability.TargetType == CharacterAbilityTargetType.EmptyTile)
        {
            foreach (var tile in Map.Free & WithinTurn)
                if (Map.Area[tile] is { TileConfig.doesBlockSpawning: false } free) targets.Add(free);      // minions can't be summoned on the other tiles
            return targets;
        }

        var candidates = ability.TargetType switch
        {
            CharacterAbilityTargetType.Enemy => battle.BattleState.GetCharacterActingTeam(actor, true),
            CharacterAbilityTargetType.Ally => battle.BattleState.GetCharacterActingTeam(actor, false),
            CharacterAbilityTargetType.AnyCharacter => battle.BattleState.ActingCharacters,
            _ => [],
        };
        foreach (var candidate in candidates)
            if (candidate.IsInteractable && !candidate.HasUntargetableModifier
                && Map.IsValidTargetDirectly(actor, Map.GetCharacterPositions(candidate).Origin, ability.TargetType))
                Map.GetTileData(candidate, targets);
        return targets;
    }

    /// Whether the ability reaches the target from here, whether it does after moving, and whether only the line of sight is missing.
    public (bool Here, bool AfterWalking, bool IsHidden) LookAt(CharacterAbility ability, GridPosition target)
    {
        SetAbility(ability);
        var reach = GetReach(ability, Map.Area.NumberOf(target), out var hidden) & usable;
        return (reach.Overlaps(own), reach.Overlaps(stands), (hidden & usable).Overlaps(own | stands));
    }

    /// The best way to use an ability on a tile. Null if it can't be reached. For the player, the hero moves only if necessary, and may attack an unkillable
    /// target.
    public ActionPlan? Plan(CharacterAbility ability, GridPosition target, bool isForPlayer = false)
    {
        SetAbility(ability);
        var tile = Map.Area.NumberOf(target);
        if (GetReach(ability, tile, out _) is not { IsEmpty: false } reach) return null;

        Aim(target);
        var isPossibleHere = (own & ~usable).IsEmpty && (reach.Overlaps(own) || target == positions.Origin);
        ActionPlan? best = null;
        var (selfScore, here) = (0f, predictions[0]);
        if (isPossibleHere)
        {
            Predict(ability, here.Prediction, null);
            here.Evaluate(actor, ability, isForPlayer);
            best = ToPlan(ability, here, null, tileScorer[Map.Area.NumberOf(positions.Origin), true]);
            if (isForPlayer && !best.Value.IsMeaningless) return best;
            selfScore = here.Prediction.GetTargetResult(actor)?.score ?? 0;
        }

        predictionsCount = 1;
        here.Places = isPossibleHere && !isOtherElsewhere ? FindPlacesLike(own, positions.Origin, ability) : default;
        actor.ShouldIgnoreLocationBasedContextStatuses = isOtherElsewhere;
        try { return FindBetterPlace(ability, reach & stands & usable & ~TileSet.Of(tile), selfScore, best, isForPlayer); }
        finally { actor.ShouldIgnoreLocationBasedContextStatuses = false; }
    }

    /// Predicts the effects of a planned use of an ability, to show them on the battlefield before the player chooses it.
    public ActionPredictionResult Show(ActionPlan plan)
    {
        var result = new ActionPredictionResult();
        Aim(plan.Target);
        Predict(plan.Ability, result, plan.StandPosition);
        return result;
    }

    /// The best tile to which the auto-battle can move the character without using an ability, and its score. Null if no tile is better than the current one.
    public (GridPosition Position, float Score)? FindBestPlace()
    {
        SetAbility(null);
        var (best, score) = (-1, tileScorer[Map.Area.NumberOf(positions.Origin), true]);
        foreach (var tile in range.Tiles) if (tileScorer[tile, false] is var other && other > score) (best, score) = (tile, other);
        return best < 0 ? null : (Map.Area.PositionOf(best), score);
    }

    /// The place that is farthest from the nearest enemy. Null if the actor's own place is as good.
    public GridPosition? FindSafestTile()
    {
        var passable = Map.PassableFor(actor);
        Span<byte> distances = stackalloc byte[TileSet.Capacity];
        distances.Fill(DistanceField.Unreachable);
        foreach (var enemy in battle.BattleState.GetCharacterActingTeam(actor, true))
            foreach (var goal in Map.TilesOf(Map.GetCharacterPositions(enemy)))
            {
                distanceField.Flood(Map.Area, goal, passable, actor.CanMoveBetweenElevations, MovementStoppingTilesEffects.Stop);
                for (var tile = 0; tile < distances.Length; tile++) distances[tile] = Math.Min(distances[tile], distanceField[tile]);
            }

        var (best, farthest) = (-1, distances[Map.Area.NumberOf(positions.Origin)]);
        foreach (var tile in range.Tiles)
            if (distances[tile] != DistanceField.Unreachable && distances[tile] > farthest) (best, farthest) = (tile, distances[tile]);
        return best < 0 ? null : Map.Area.PositionOf(best);
    }

    /// Compares the best plan so far with using the ability from one of the tiles in `goals`, and returns the better plan. With equal scores the actor's own
    /// tile wins, then the first one.
    ActionPlan? FindBetterPlace(CharacterAbility ability, TileSet goals, float selfScore, ActionPlan? best, bool isForPlayer)
    {
        if (goals.IsEmpty) return best;
        foreach (var tile in range.Tiles)
        {
            if (!goals.Contains(tile)) continue;
            var abilityPrediction = FindPrediction(tile) ?? PredictFrom(tile, ability, selfScore, isForPlayer);
            if (abilityPrediction.IsMeaningless) continue;
            if (looksForVictims) abilityPrediction.EvaluateFrom(Map.Area.PositionOf(tile), actor, ability);
            var score = tileScorer[tile, false];
            if (best == null || abilityPrediction.Score + score > best.Value.Score) best = ToPlan(ability, abilityPrediction, Map.Area.PositionOf(tile), score);
        }
        return best;
    }

    AbilityPrediction? FindPrediction(int tile)
    {
        for (var i = 0; i < predictionsCount; i++) if (predictions[i].Places.Contains(tile)) return predictions[i];
        return null;
    }

    AbilityPrediction PredictFrom(int tile, CharacterAbility ability, float selfScore, bool isForPlayer)
    {
        if (predictionsCount == predictions.Count) predictions.Add(new());
        var (abilityPrediction, position) = (predictions[predictionsCount], Map.Area.PositionOf(tile));
        Predict(ability, abilityPrediction.Prediction, position);
        abilityPrediction.Prediction.selfActionScore = selfScore;
        abilityPrediction.Evaluate(actor, ability, isForPlayer);
        abilityPrediction.Places = FindPlacesLike(TileSet.Of(tile), position, ability);
        if (!abilityPrediction.Places.IsEmpty) predictionsCount++;
        return abilityPrediction;
    }

    /// Tiles from which the ability has the same effect as from this one. For a charge, the height at its end can differ.
    TileSet FindPlacesLike(TileSet standTiles, GridPosition origin, CharacterAbility ability) =>
        ability.DependsOnActorTile || ability.HasActionOfType<BattleAtomicActionMoveToTarget>() && !IsLevelAroundTarget() ? default
        : Map.Area.SameHeightAs(Map.Area.NumberOf(origin)) & battlefieldSnapshot.TilesWithSameNeighbours(standTiles);

    /// True if all tiles around the target of the last action that the auto-battle has evaluated have the same height.
    bool IsLevelAroundTarget()
    {
        var adjacentTiles = option.target == null ? default : battlefieldSnapshot.TilesBeside(option.target);
        foreach (var tile in adjacentTiles) if (!(adjacentTiles & ~Map.Area.SameHeightAs(tile)).IsEmpty) return false;
        return true;
    }

    /// Selects the ability whose possible targets and tiles are determined next. Null for a move without an ability.
    void SetAbility(CharacterAbility? ability)
    {
        if (currentAbility == ability) return;
        currentAbility = ability;
        tileScorer.SetAbility(ability);
        usable = ability?.RangeType == CharacterAbilityRangeType.Ranged ? ~Map.GetThreatened(actor) : ~default(TileSet);
    }

    /// The tiles from which the ability reaches the target in a line of sight. `hidden` receives those within range without a line of sight. The actor's own
    /// tile counts only for abilities on himself.
    TileSet GetReach(CharacterAbility ability, int tile, out TileSet hidden)
    {
        hidden = default;
        if (own.Contains(tile))
        {
            if (ability.RangeType is CharacterAbilityRangeType.Melee or CharacterAbilityRangeType.Ranged or CharacterAbilityRangeType.MeleeAndRanged
                or CharacterAbilityRangeType.UnlimitedMelee) return default;
            if (ability.RangeType is CharacterAbilityRangeType.Self or CharacterAbilityRangeType.Any
                && ability.TargetType is CharacterAbilityTargetType.Ally or CharacterAbilityTargetType.AnyCharacter) return own | stands;
        }
        (var inSight, hidden) = abilityReachCache[tile];
        return inSight & (own | stands);
    }

    void Aim(GridPosition target) => (aim, targetCharacter) = (target, Map.GetCharacterOnTile(target));

    void Predict(CharacterAbility ability, ActionPredictionResult result, GridPosition? standPosition)
    {
        (option.target, option.targetPosition) = (targetCharacter, aim);
        var place = standPosition ?? assumedPosition;
        if (place is { } position) step[0] = position;
        option.path = place == null ? null : step;
        context.Init(battle, actor, option, ability);

        // Some abilities are stronger after moving, so this move must be included.
        if (standPosition is { } goal) context.PredictionDelta.ReportActorMove(range.StepsTo(Map.Area.NumberOf(goal)), goal, isGuaranteed: true);
        ability.PredictResult(context, result, place ?? positions.Origin, 0, 0);
    }

    ActionPlan ToPlan(CharacterAbility ability, AbilityPrediction abilityPrediction, GridPosition? standPosition, float placeScore) =>
        new(ability, aim, standPosition, abilityPrediction.Score + placeScore, abilityPrediction.IsMeaningless, abilityPrediction.AffectsOnlyAvoidedTargets);
}
