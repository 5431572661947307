/*
 * Answers who may be targeted and from where. Reach is computed backwards: GetReach takes a target
 * tile and returns the tiles from which it can be hit, and CalcTargetReachability checks whether
 * the actor stands on one of them. GetReach starts with the range window, removes tiles denied by
 * protection, and then applies adjacency, walking or line of sight, depending on the range type.
 * Validity by team, provocation and charm is a separate question, answered by
 * IsValidTargetDirectly, so a tile in reach isn't necessarily a permitted target.
 */
using Game.Battles.Actions;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

public sealed partial class BattleMapManager
{
    /// <summary>
    /// Separate from partialPath, which GetShortestPathToTarget overwrites while it fills this
    /// list.
    /// </summary>
    readonly List<GridPosition> pathToGiant = [];

    /// <summary>
    /// Checks just the occupant and his team, not range or statuses. Objects are never valid here,
    /// and a target type without a case throws.
    /// </summary>
    public bool IsValidTarget(ICharacter actor, GridPosition targetPosition, CharacterAbilityTargetType targetType)
    {
        var occupant = GetCharacterOnTile(targetPosition);
        return targetType switch
        {
            CharacterAbilityTargetType.Enemy => occupant != null && !battle.BattleState.IsSameTeam(actor, occupant),
            CharacterAbilityTargetType.Ally => occupant != null && battle.BattleState.IsSameTeam(actor, occupant),
            CharacterAbilityTargetType.AnyCharacter => occupant != null,
            CharacterAbilityTargetType.EmptyTile => CanTileBeOccupied(targetPosition),
            CharacterAbilityTargetType.Object => false,
            _ => throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null),
        };
    }

    /// True if the actor can attack this tile. A provoked character can only attack the one who provoked it, a charmed one can't attack the charmer.
    public bool IsValidTargetDirectly(ICharacter actor, GridPosition targetPosition, CharacterAbilityTargetType targetType)
    {
        if (!IsValidTarget(actor, targetPosition, targetType)) return false;
        if (targetType is not (CharacterAbilityTargetType.Enemy or CharacterAbilityTargetType.AnyCharacter)) return true;

        // Not null, because both remaining target types require an occupant.
        var target = GetCharacterOnTile(targetPosition)!;
        // IsSource has three answers: true allows the provoker, false refuses everyone else, and
        // null means not provoked, so that charm decides. Provocation thus outranks charm.
        // Teammates are exempt from both.
        return battle.BattleState.IsSameTeam(actor, target) || (IsSource(actor, target, ModifierType.Provoke) ?? !IsCharmedBy(actor, target));
    }

    public bool IsCharmedBy(ICharacter actor, ICharacter target) => IsSource(actor, target, ModifierType.Charm) ?? false;

    /// <summary>
    /// Takes the best result over the target's tiles: one tile in reach is enough, and a hidden
    /// tile counts for more than one out of reach.
    /// </summary>
    public TargetReachability CalcTargetReachability(ICharacter actor, CharacterPositions actingPositions, CharacterPositions targetPositions,
        CharacterAbilityRangeType rangeType, AbilityCategory category, CharacterAbility? ability)
    {
        var best = TargetReachability.OutOfReach;
        foreach (var position in targetPositions.Positions)
            switch (CalcTargetReachability(actor, actingPositions, position, rangeType, category, ability))
            {
                case TargetReachability.InReach: return TargetReachability.InReach;
                case TargetReachability.NotInSight: best = TargetReachability.NotInSight; break;
            }
        return best;
    }

    public TargetReachability CalcTargetReachability(ICharacter actor, CharacterPositions actingPositions, GridPosition targetPosition,
        CharacterAbilityRangeType rangeType, AbilityCategory category, CharacterAbility? ability)
    {
        // A target outside the current area has no tile number, so it must be ruled out before
        // NumberOf is called.
        if (Area[targetPosition] == null) return TargetReachability.OutOfReach;
        var from = TilesOf(actingPositions);
        // It is enough that one of the actor's tiles lies in the reach. hidden is filled by the
        // same call and examined just if that fails.
        return GetReach(actor, Area.NumberOf(targetPosition), rangeType, category, ability, out var hidden).Overlaps(from) ? TargetReachability.InReach
            : hidden.Overlaps(from) ? TargetReachability.NotInSight
            : TargetReachability.OutOfReach;
    }

    /// <summary>
    /// `hidden` gets the tiles that are in range but lack a line of sight. It stays empty for range
    /// types that don't check sight.
    /// </summary>
    public TileSet GetReach(ICharacter actor, int target, CharacterAbilityRangeType rangeType,
        AbilityCategory category, CharacterAbility? ability, out TileSet hidden)
    {
        hidden = default;
        var reach = GetWindow(actor, target, rangeType);
        // Protection matters just against harmful abilities and an occupied tile.
        if (category == AbilityCategory.Harmful && occupants[target] is { } character
            && (character.HasNonAdjacentProtectionModifier || character.HasAdjacentProtectionModifier))
            reach &= ~ProtectedFrom(character, target, ability);

        switch (rangeType)
        {
            case CharacterAbilityRangeType.Melee:
                return reach & Area.NeighboursReaching(target);
            case CharacterAbilityRangeType.UnlimitedMelee:
                // Unlimited melee includes the walk to the target. An actor who can't move has to
                // be beside it already.
                return reach & (actor.CanMove ? GetApproachTiles(actor, target) : Area.NeighboursReaching(target));
            // The condition applies to all three range types. An actor who ignores line of sight
            // falls through to the default and gets the whole window.
            case CharacterAbilityRangeType.Ranged or CharacterAbilityRangeType.Any
                or CharacterAbilityRangeType.MeleeAndRanged when !actor.DoesIgnoreLineOfSight:
                var seen = reach & Area.SeenFrom(target) & ~BlockedByCharacters(reach, target);
                // Tiles denied by protection are already gone from reach, so they count as out of
                // reach and not as hidden.
                hidden = reach & ~seen;
                return seen;
            default:
                return reach;
        }
    }

    public TileSet GetThreatened(ICharacter actor)
    {
        var threatened = default(TileSet);
        // Takes the tiles next to interactable characters of the team requested here, without
        // looking at their abilities. Dynamic battle objects don't threaten anyone.
        foreach (var enemy in battle.BattleState.GetCharacterActingTeam(actor, true))
            if (enemy.IsInteractable && enemy.Type != CharacterTypes.CharacterTypeDynamicBattleObject)
                foreach (var tile in TilesOf(GetCharacterPositions(enemy))) threatened |= Area.NeighboursReaching(tile);
        return threatened;
    }

    public TileSet TilesOf(CharacterPositions positions)
    {
        var tiles = default(TileSet);
        // Positions outside the current area are dropped, so the result can be smaller than the
        // character, or empty.
        foreach (var position in positions.Positions) if (Area[position] != null) tiles |= TileSet.Of(Area.NumberOf(position));
        return tiles;
    }

    /// The tiles whose distance from the tile `target` is within the actor's range for this type of attack. A neighbouring tile that isn't connected to it
    /// counts as two steps away.
    TileSet GetWindow(ICharacter actor, int target, CharacterAbilityRangeType rangeType)
    {
        // The smallest and largest distance, both included. Ranged starts at 2, so with a skill
        // range of 1 the window is empty.
        var (min, max) = rangeType switch
        {
            CharacterAbilityRangeType.Melee => (1, 1),
            CharacterAbilityRangeType.Ranged => (2, actor.CurrentSkillRange),
            CharacterAbilityRangeType.Self => (0, 0),
            CharacterAbilityRangeType.Any => (0, actor.CurrentSkillRange),
            CharacterAbilityRangeType.MeleeAndRanged => (1, actor.CurrentSkillRange),
            CharacterAbilityRangeType.Unlimited or CharacterAbilityRangeType.UnlimitedMelee => (0, int.MaxValue),
            _ => throw new ArgumentOutOfRangeException(nameof(rangeType), rangeType, null),
        };
        // Tiles right next to the target but not connected to it, for example (1, 1) for Melee
        // excludes them, while (2, 3) for Ranged adds them back below.
        var unreachable = Area.Within(target, 1) & ~Area.NeighboursReaching(target) & ~TileSet.Of(target);
        var window = Area.Within(target, max) & ~Area.Within(target, min - 1) & ~unreachable;
        return min <= 2 && max >= 2 ? window | unreachable : window;
    }

    /// The tiles from which this ability can't hit the character, because he is protected from ranged or melee attacks. `target` is the number of his tile.
    TileSet ProtectedFrom(ICharacter character, int target, CharacterAbility? ability)
    {
        // Standing on the target's own tile counts as being near, too.
        var fromNearBy = Area.NeighboursReaching(target) | TileSet.Of(target);
        // With no ability given, both flags are false and the attack is treated as a plain one.
        var movesToTarget = ability?.HasActionOfType<BattleAtomicActionMoveToTarget>() ?? false;
        var isMassAttack = ability?.GetFirstActionOfType<BattleAtomicActionAttack>()?.TargetSelectionStrategy is BattleAtomicActionTargetSelectionStrategyMass;

        var denied = default(TileSet);
        // An ability that moves to the target strikes from beside it, and a mass attack isn't
        // stopped by this protection, so distance is denied to neither.
        if (character.HasNonAdjacentProtectionModifier && !movesToTarget && !isMassAttack) denied |= ~fromNearBy;
        // An ability that ends beside the target is denied from everywhere, because its starting
        // tile doesn't matter. With both protections, a plain attack is denied from everywhere as
        // well.
        if (character.HasAdjacentProtectionModifier) denied |= movesToTarget ? ~default(TileSet) : fromNearBy;
        return denied;
    }

    /// <summary>
    /// Returns the viewers with a sight-blocking character between them and the target. Callers
    /// pass just the tiles in range, which limits the number of lines to check.
    /// </summary>
    TileSet BlockedByCharacters(TileSet viewers, int target)
    {
        var blockers = default(TileSet);
        foreach (var tile in Occupied) if (occupants[tile]!.DoesBlockLineOfSight) blockers |= TileSet.Of(tile);
        var blocked = default(TileSet);
        if (blockers.IsEmpty) return blocked;

        foreach (var viewer in viewers) if (Area.Between(viewer, target).Overlaps(blockers)) blocked |= TileSet.Of(viewer);
        return blocked;
    }

    /// The tiles from which the actor can reach a character on this tile. For a large character, only its nearest tile counts.
    TileSet GetApproachTiles(ICharacter actor, int target)
    {
        var goals = default(TileSet);
        if (occupants[target] is { IsBigCharacter: true } giant)
        {
            // Searches from each occupiable tile and keeps those whose shortest path ends on this
            // very tile. A start thus counts for a single tile of the giant.
            foreach (var start in Area.Occupiable)
                if (GetShortestPathToTarget(actor, giant, pathToGiant, Area.PositionOf(start)) != null && pathToGiant[^1] == Area.PositionOf(target))
                    goals |= TileSet.Of(start);
            return goals;
        }

        // An empty target tile is itself the goal. Otherwise the goals are connected neighbours
        // that are free or already held by the actor.
        goals = occupants[target] == null ? TileSet.Of(target) : Area.ReachableNeighbours(target) & (Free | TilesOf(GetCharacterPositions(actor)));
        // Without walking, obstacles don't matter: one free goal makes all tiles valid, and none
        // makes the result empty.
        if (actor.MovementType != CharacterMoveType.Walk) return goals.IsEmpty ? goals : Area.Tiles;

        // Goals count as open even if PassableFor leaves them out.
        var open = PassableFor(actor) | goals;
        while (true)
        {
            // Grows the set backwards by one step per round until nothing is added. A blocked tile
            // can join as a starting point, but the search doesn't continue through it.
            var more = goals | Area.PredecessorsOf(goals & open, actor.CanMoveBetweenElevations);
            if (more == goals) return goals;
            goals = more;
        }
    }

    /// <summary>
    /// Null means that the actor has no such status or that it has no sources, false that others
    /// are its sources. IsValidTargetDirectly relies on this difference.
    /// </summary>
    static bool? IsSource(ICharacter actor, ICharacter target, ModifierType modifier)
    {
        if (actor.ContextData.GetStatusByModifierType(modifier) is not { Sources.Count: > 0 } status) return null;
        foreach (var source in status.Sources) if (source.character == target) return true;
        return false;
    }
}
