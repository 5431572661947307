/*
 * Identifies the menus, and serves as the key for selections and cached options.
 */
namespace Game.Heroes.Lists;

/// The menus in the filter bar above a list of heroes or dragons.
public enum HeroFilterType
{
    /// <summary>
    /// The sort menus have no HeroFilter, so they offer no options through
    /// HeroFilterOptionsDataProvider.
    /// </summary>
    HeroesSort = 0,
    HeroesStatusFilter = 1,
    HeroesClassFilter = 2,
    /// <summary>
    /// Has no HeroFilter either; HeroFilterSelection compares its data with the character's
    /// BaseData directly.
    /// </summary>
    HeroesTypeFilter = 3,
    HeroesFactionOrGroupFilter = 7,
    HeroesRankFilter = 9,
    HeroesTagFilter = 10,
    HeroesRoleFilter = 11,
    HeroesLockStateFilter = 12,
    HeroesRarityFilter = 13,
    BuffsFilter = 14,
    DebuffsFilter = 15,
    AttackTypeFilter = 16,
    DragonsFactionOrGroupFilter = 17,
    DragonsRarityFilter = 18,
    DragonsRoleFilter = 19,
    DragonsAuraFilter = 20,
    DragonsSort = 21,
    DragonsRankFilter = 22,
    DragonsClassFilter = 23,
    CharacterAssignment = 24,
    DragonsAssignmentFilter = 25,
}
