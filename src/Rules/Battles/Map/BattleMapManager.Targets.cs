/*
 * Collects the tiles that an ability reaches, with one public method for each shape of range. Each
 * of them clears the caller's list and fills it again. Except for portals, candidates go through
 * AddTile, which refuses tiles off the map and targets that are invalid or irrelevant. The area
 * and portal shapes get their tiles from Spread, a breadth-first search over the tile numbers of
 * the current area, while the others compute positions themselves. Piercing, line and chain begin
 * with the target position of the chosen option and stay empty if that tile is refused.
 */
using System.Collections.Immutable;
using Game.Battles.Execution;
using Game.Battles.States;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Map;

public sealed partial class BattleMapManager
{
    /// <summary>
    /// The path that GetTargetsInChainRange is trying, kept between calls to reuse its memory. A
    /// chain search must therefore not start while another one is running.
    /// </summary>
    readonly List<BattleMapTileData> chain = [];

    /// Finds an ability's targets within a range around a character. The character's own tiles, of which large characters have several, are only included
    /// with shouldIncludeOrigin.
    public void GetTargetsInAoeRange(CharacterAbilityExecutionDTO dto, CharacterPositions origins, int range, CharacterAbilityTargetType targetType,
        bool shouldIncludeOrigin, bool shouldIgnoreBlocks, IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity)
    {
        result.Clear();
        // One buffer serves all origins: Spread writes it from the start again, and only as many
        // entries are read as it returns.
        Span<byte> tiles = stackalloc byte[TileSet.Capacity];
        foreach (var origin in origins.Positions)
        {
            if (shouldIncludeOrigin) AddTile(dto, origin, targetType, isTargetRelevant, result, shouldIgnoreValidity);
            // Spread needs a tile number of the current area, so an origin without a tile there
            // can add no more than itself.
            if (Area[origin] == null) continue;
            // Spread leaves out the tile it starts from, which is why the origin is added
            // separately above. The other tiles of a large character can still turn up as
            // neighbours, hence the test against all origins.
            foreach (var tile in tiles[..Spread(Area.NumberOf(origin), range, shouldIgnoreBlocks, TileUtils.ALL_TILE_DIRECTIONS, tiles)])
                if (Area.PositionOf(tile) is var position && (shouldIncludeOrigin || !origins.Positions.Contains(position)))
                    AddTile(dto, position, targetType, isTargetRelevant, result, shouldIgnoreValidity);
        }
    }

    /// <summary>
    /// Goes through characters and adds all tiles of each, so a large character can appear several
    /// times. Empty tiles belong to nobody and need a search of the whole bounds instead.
    /// </summary>
    public void GetTargetsInMassRange(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, bool shouldExcludeSelf,
        IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity)
    {
        result.Clear();
        if (targetType == CharacterAbilityTargetType.EmptyTile)
        {
            // The upper bounds are exclusive: with xMin 0 and xMax 5, x runs from 0 to 4. AddTile
            // drops positions without a tile.
            for (var x = MapBounds.xMin; x < MapBounds.xMax; x++)
                for (var y = MapBounds.yMin; y < MapBounds.yMax; y++) AddTile(dto, new(x, y), targetType, isTargetRelevant, result, shouldIgnoreValidity);
            return;
        }

        // The team only narrows the candidates. AddTile still checks each tile, unless validity is
        // ignored, and then the characters aren't narrowed to a team either.
        var characters = shouldIgnoreValidity || targetType is not (CharacterAbilityTargetType.Enemy or CharacterAbilityTargetType.Ally)
            ? battle.BattleState.ActingCharacters
            : battle.BattleState.GetCharacterActingTeam(dto.Character, targetType == CharacterAbilityTargetType.Enemy);
        foreach (var character in characters)
            if (!shouldExcludeSelf || character != dto.Character)
                foreach (var position in GetCharacterPositions(character).Positions)
                    AddTile(dto, position, targetType, isTargetRelevant, result, shouldIgnoreValidity);
    }

    /// <summary>
    /// Adds the target and up to `size` tiles behind it, once for each tile of the actor. Size 2
    /// thus gives up to three tiles for an actor with one tile.
    /// </summary>
    public void GetTargetsInPiercingRange(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, int size,
        IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity)
    {
        result.Clear();
        var target = dto.BattleActionOption.targetPosition;
        if (!AddTile(dto, target, targetType, isTargetRelevant, result, shouldIgnoreValidity)) return;

        foreach (var actor in dto.ActorPositions.Positions)
        {
            // The longer distance decides the axis, and a tie counts as vertical. From 1,1 to 4,2
            // the distances are 3 and 1, so the direction is E; from 1,1 to 2,2 it is N.
            var direction = Math.Abs(actor.Y - target.Y) < Math.Abs(actor.X - target.X)
                ? actor.X < target.X ? TileDirection.E : TileDirection.W
                : actor.Y < target.Y ? TileDirection.N : TileDirection.S;
            var position = target;
            // The condition looks at the tile being left, so the walk ends at the edge of the map
            // or where no connection leads on. A tile refused by AddTile doesn't end it: targets
            // behind a gap are still hit.
            for (var i = 0; i < size && GetTileData(position) is { } tile && (shouldIgnoreValidity || tile.TileConfig.CanConnect(direction)); i++)
            {
                position = TileUtils.GetNeighbourPosition(position, direction);
                AddTile(dto, position, targetType, isTargetRelevant, result, shouldIgnoreValidity);
            }
        }
    }

    public void GetTargetsInLineToTarget(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType,
        IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity)
    {
        result.Clear();
        var target = dto.BattleActionOption.targetPosition;
        if (!AddTile(dto, target, targetType, isTargetRelevant, result, shouldIgnoreValidity)) return;

        foreach (var actor in dto.ActorPositions.Positions)
        {
            // Distances are kept without their sign, so that one loop serves lines in all
            // directions. Math.Sign below turns the steps back into positions.
            var (width, height) = (Math.Abs(target.X - actor.X), Math.Abs(target.Y - actor.Y));
            for (var (x, y) = (0, 0); x < width || y < height;)
            {
                // If the line passes through a corner, it continues diagonally.
                var decision = (2 * x + 1) * height - (2 * y + 1) * width;
                // Negative means that the line leaves the tile sideways, positive up or down. With
                // width 3 and height 1 the values are -2, 0 and -4, so the steps lead to 1,0, then
                // diagonally to 2,1, then to 3,1.
                if (decision <= 0) x++;
                if (decision >= 0) y++;
                var position = new GridPosition(actor.X + x * Math.Sign(target.X - actor.X), actor.Y + y * Math.Sign(target.Y - actor.Y));
                // The target is already the first entry and must not be added twice. The actor's
                // tile is left out because a step is taken before the first position is computed.
                if (position != target) AddTile(dto, position, targetType, isTargetRelevant, result, shouldIgnoreValidity);
            }
        }
    }

    public void GetTargetsInStraightLine(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, bool isVertical,
        IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity)
    {
        result.Clear();
        var target = dto.BattleActionOption.targetPosition;
        // Covers the whole row or column through the target, with an exclusive end. Refused tiles
        // leave gaps, and even the target itself may be missing from the result.
        var (from, to) = isVertical ? (MapBounds.yMin, MapBounds.yMax) : (MapBounds.xMin, MapBounds.xMax);
        for (var i = from; i < to; i++)
            AddTile(dto, isVertical ? target with { Y = i } : target with { X = i }, targetType, isTargetRelevant, result, shouldIgnoreValidity);
    }

    /// Finds the path through neighbouring targets that hits the most of them, up to chainSize.
    public void GetTargetsInChainRange(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, int chainSize,
        IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result)
    {
        result.Clear();
        chain.Clear();
        // `met` counts the targets on the current path, `most` those on the best one so far. A
        // large character counts once: a path over two of its tiles and one of another character
        // has met 2.
        var (met, most) = (0, 0);
        Follow(dto.BattleActionOption.targetPosition, result);

        // Searches depth-first: adds the position to the chain, copies the chain if it is the best
        // so far, tries the neighbours and takes the position off again.
        void Follow(GridPosition position, List<BattleMapTileData> best)
        {
            var character = GetCharacterOnTile(position);
            var isNew = character != null;
            foreach (var tile in chain)
            {
                // A path can't cross itself. Leaving here is harmless for the caller, as nothing
                // has been changed yet.
                if (tile.Position == position) return;
                isNew &= GetCharacterOnTile(tile.Position) != character;
            }
            if (!AddTile(dto, position, targetType, isTargetRelevant, chain, false)) return;
            // Empty tiles must be new, too, or the search would try every path on the board.
            isNew |= character == null;
            if (isNew) met++;
            // With equally many targets the longer path wins, so more tiles of a large character
            // are covered.
            if (met > most || met == most && chain.Count > best.Count)
            {
                most = met;
                best.Clear();
                best.AddRange(chain);
            }

            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            {
                // The best path is already copied at this point, so the chain may be left as it
                // is; the next call clears it.
                if (most >= chainSize) return;
                var next = TileUtils.GetNeighbourPosition(position, direction);
                // The last tile of the chain is the one at `position` again, because each
                // neighbour that was tried has removed itself. Steps between tiles of the same
                // large character need no connection.
                if (chain[^1].TileConfig.CanConnect(direction) || character != null && GetCharacterOnTile(next) == character) Follow(next, best);
            }
            // Undoes this step before the caller tries its next direction. Both the tile and its
            // count must go, or later paths would seem to hit more.
            chain.RemoveAt(chain.Count - 1);
            if (isNew) met--;
        }
    }

    public void GetTargetsForPortalRange(CharacterAbilityExecutionDTO dto, int amount, List<BattleMapTileData> result)
    {
        result.Clear();
        // North comes first and south last in both cases. The draw only decides whether east or
        // west is preferred among tiles at the same distance.
        ImmutableArray<TileDirection> directions = battle.Random.RandomBool(50)
            ? [TileDirection.N, TileDirection.E, TileDirection.W, TileDirection.S]
            : [TileDirection.N, TileDirection.W, TileDirection.E, TileDirection.S];
        Span<byte> tiles = stackalloc byte[TileSet.Capacity];
        var portal = Area.NumberOf(GetCharacterPositions(dto.Character).Origin);
        // Spread returns the nearest tiles first, so the first free ones are the closest. It has
        // no limit of range here and ignores connections, as a portal needs no way to walk.
        foreach (var tile in tiles[..Spread(portal, int.MaxValue, true, directions, tiles)])
            if (result.Count < amount && Free.Contains(tile)) result.Add(Area[tile]!);
    }

    /// Collects the tiles around a tile, occupied or not, in the order of their distance, and returns their number. `ignoreConnections` also crosses
    /// differences in height without stairs.
    int Spread(int origin, int range, bool ignoreConnections, ImmutableArray<TileDirection> directions, Span<byte> tiles)
    {
        // Tile numbers and distances are stored as bytes, which holds only as long as
        // TileSet.Capacity is at most 256.
        Span<byte> distances = stackalloc byte[TileSet.Capacity];
        var (found, count) = (TileSet.Of(origin), 0);
        // `tiles` is the result and the queue at once: `next` reads it while `count` appends. The
        // origin isn't part of the result, so -1 stands for it.
        for (var next = -1; next < count; next++)
        {
            var tile = next < 0 ? origin : tiles[next];
            // The queue is sorted by distance, so no later tile can be nearer and the search is
            // over. Range 0 returns no tiles.
            if (distances[tile] >= range) break;
            foreach (var direction in directions)
            {
                if (Area.Neighbour(tile, direction, ignoreConnections) is not { } neighbour || found.Contains(neighbour)) continue;
                // Tiles are marked when they are found, not when they are visited. Each enters the
                // queue once at most, so the buffer can't overflow.
                found |= TileSet.Of(neighbour);
                distances[neighbour] = (byte)(distances[tile] + 1);
                tiles[count++] = (byte)neighbour;
            }
        }
        return count;
    }

    /// <summary>
    /// Adds the tile at a position if it passes and returns whether it did. Without
    /// isTargetRelevant each target counts as relevant; with it, the test applies even if validity
    /// is ignored, and it gets null for a tile without a character. Duplicates aren't checked.
    /// </summary>
    bool AddTile(CharacterAbilityExecutionDTO dto, GridPosition position, CharacterAbilityTargetType targetType, IsTargetRelevant? isTargetRelevant,
        List<BattleMapTileData> result, bool shouldIgnoreValidity)
    {
        if (GetTileData(position) is not { } tile || !shouldIgnoreValidity && !IsValidTarget(dto.Character, position, targetType)
            || isTargetRelevant?.Invoke(dto, GetCharacterOnTile(position)) == false) return false;
        result.Add(tile);
        return true;
    }
}
