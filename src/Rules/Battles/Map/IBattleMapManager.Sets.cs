using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The same answers as sets of the area's tiles, for those who ask a thousand times.
public partial interface IBattleMapManager
{
    WaveArea Area { get; }

    /// Where nobody stands, and anybody could.
    TileSet Free { get; }

    /// Where a character has room with all its tiles.
    TileSet FreeFor(ICharacter actor);

    /// The tiles that a walker may cross: free ones, and those of friends who let others by.
    TileSet PassableFor(ICharacter actor, bool allowMoveThroughEnemies = false);

    TileSet TilesOf(CharacterPositions positions);

    /// The tiles from which an ability reaches a tile, and those that would do if they were in sight.
    TileSet GetReach(ICharacter actor, int target, CharacterAbilityRangeType rangeType, AbilityCategory category, CharacterAbility? ability, out TileSet hidden);

    /// Where no ranged ability can be used: an enemy is too near.
    TileSet GetThreatened(ICharacter actor);
}
