using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The part with queries that return the matching tiles as a TileSet. This is faster than a list, for code that runs thousands of queries.
public partial interface IBattleMapManager
{
    EnemyWaveNavigationGrid Area { get; }

    /// All free tiles on which a character could stand.
    TileSet Free { get; }

    /// The tiles on which the character has enough space for all its tiles.
    TileSet FreeFor(ICharacter actor);

    /// The tiles that the character can cross on his way: free ones, and those of allies that can be passed. With allowMoveThroughEnemies, also those of
    /// enemies.
    TileSet PassableFor(ICharacter actor, bool allowMoveThroughEnemies = false);

    TileSet TilesOf(CharacterPositions positions);

    /// The tiles from which the actor's ability reaches the tile with the number `target`. `hidden` receives the tiles from which only the line of sight is
    /// missing.
    TileSet GetReach(ICharacter actor, int target, CharacterAbilityRangeType rangeType,
        AbilityCategory category, CharacterAbility? ability, out TileSet hidden);

    /// The tiles on which the actor can't use ranged abilities because an enemy is next to them.
    TileSet GetThreatened(ICharacter actor);
}
