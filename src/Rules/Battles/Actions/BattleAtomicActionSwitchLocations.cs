/*
 * Exchanges the places of two characters, or moves the actor onto the place of a dead one that is
 * still on the map. GetTargetPosition finds the goal, IsTargetRelevant and HaveRoom check whether
 * both bodies fit, and only then does Execute animate and change the map. PredictResult runs the
 * same checks but only adds a score.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// Swaps the positions of the actor and a target.
public sealed class BattleAtomicActionSwitchLocations : BattleAtomicAction
{
    public override bool DependsOnActorTile => false;
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.2f;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (GetTargetPosition(dto) is not { } goal) return;
        // The goal has to be read before this, because it can come from the previous targets.
        dto.ClearPreviousTargets(true, true);
        var (actor, map, visuals) = (dto.Character, dto.Utils.BattleMapManager, dto.Utils.BattleMapVisuals);
        if (!IsTargetRelevant(dto, goal) || map.GetCharacterOnTile(goal) is not { } target) return;

        // Taken before the swap, since the animation and the tiles remembered at the end need the
        // actor's old place.
        var start = map.GetCharacterPositions(actor);
        // The selected tile can be any tile of a big character, but positions are set by the
        // origin.
        goal = map.GetCharacterPositions(target).Origin;
        var moveType = map.IsAdjacent(target, start) ? CharacterMoveType.Walk : CharacterMoveType.Fly;
        // Not awaited yet, so that both characters move at the same time. It is awaited after the
        // target's move.
        var actorMoves = visuals.MoveCharacter(actor, moveType, goal, [goal], cancellationToken);
        if (target.IsAlive) await visuals.MoveCharacter(target, moveType, start.Origin, [start.Origin], cancellationToken);
        await actorMoves;
        cancellationToken.ThrowIfCancellationRequested();

        if (target.IsAlive) map.SwitchCharactersPositions(actor, target);
        else map.SetCharacterPosition(actor, goal);
        // The actor's old tiles are remembered, because the target now stands there and later
        // actions should find it.
        foreach (var position in start.Positions) if (map.GetTileData(position) is { } tile) dto.AddPreviousTarget(tile);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (GetTargetPosition(dto) is not { } goal) return;
        dto.ClearPreviousTargets(true, true);
        if (IsTargetRelevant(dto, goal) && dto.Utils.BattleMapManager.GetCharacterOnTile(goal) is { } target)
            result.GetOrCreateTargetResult(target)
                .AddScore(dto.Character, AutomationSchemaFactorType.SwitchLocations, isActionGuaranteed, ActionPredictionScoreConsts.MovementMultiplier);
    }

    /// <summary>
    /// An explicitly selected target comes first, then the first previous target of the step. Null
    /// if there is neither.
    /// </summary>
    static GridPosition? GetTargetPosition(CharacterAbilityExecutionDTO dto) =>
        dto.BattleActionOption.target != null ? dto.BattleActionOption.targetPosition : dto.PreviousTargetsInStep is [var tile, ..] ? tile.Position : null;

    /// True if the actor can exchange places with the character on this tile, or if the tile is empty.
    static bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, GridPosition position)
    {
        var (actor, map) = (dto.Character, dto.Utils.BattleMapManager);
        if (!actor.IsAlive) return false;
        // For an empty tile, the character that died last is checked instead, if there is one.
        var target = map.GetCharacterOnTile(position) ?? dto.Utils.DeltaManager.Delta.DeadCharacters?.LastOrDefault();
        return target == null || target != actor && !target.IsStationary && HaveRoom(map, actor, target);
    }

    static bool HaveRoom(IBattleMapManager map, ICharacter actor, ICharacter target)
    {
        // Two characters of one tile each always fit into each other's place.
        if (!actor.IsBigCharacter && !target.IsBigCharacter) return true;

        var (here, there) = (map.GetCharacterPositions(actor), map.GetCharacterPositions(target));
        var taken = default(TileSet);
        // Both calls share `taken`, so the second body can't overlap the new place of the first.
        return Fits(here, there.Origin) && Fits(there, here.Origin);

        bool Fits(CharacterPositions body, GridPosition origin)
        {
            foreach (var old in body.Positions)
            {
                // Keeps the tile's offset from the origin. With the body's origin at (2, 3), its
                // tile (3, 3) lands on (7, 5) if the new origin is (6, 5).
                var tile = new GridPosition(origin.X + old.X - body.Origin.X, origin.Y + old.Y - body.Origin.Y);
                // Tiles that either character stands on count as free, because both leave them in
                // the swap.
                var isLeft = here.Positions.Contains(tile) || there.Positions.Contains(tile);
                if (!isLeft && !map.CanTileBeOccupied(tile) || taken.Contains(map.Area.NumberOf(tile))) return false;
                taken |= TileSet.Of(map.Area.NumberOf(tile));
            }
            return true;
        }
    }
}
