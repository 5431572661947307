using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The same answers as sets of tiles, for callers who ask a thousand times.
public partial interface IBattleMapManager
{
    WaveArea Area { get; }

    /// Tiles on which nobody stands, but somebody could.
    TileSet Free { get; }

    /// Where a character has room with all its tiles.
    TileSet FreeFor(ICharacter actor);

    /// The tiles that a walker may cross: free ones, and those of friends who let others by.
    TileSet PassableFor(ICharacter actor, bool allowMoveThroughEnemies = false);

    TileSet TilesOf(CharacterPositions positions);

    /// The tiles from which an ability reaches a tile, and those that would do if they were in sight.
    TileSet GetReach(ICharacter actor, int target, CharacterAbilityRangeType rangeType, AbilityCategory category, CharacterAbility? ability, out TileSet hidden);

    /// The tiles where the actor can't use ranged abilities, because an enemy is too near.
    TileSet GetThreatened(ICharacter actor);
}
