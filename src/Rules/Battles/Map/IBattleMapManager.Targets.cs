using Game.Battles.Execution;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The part that finds the targets of an ability by shape. Each query replaces the content of the given list.
public partial interface IBattleMapManager
{
    /// True if the tile contains a target of this type for the actor, such as an enemy, or is free if an empty tile is required. The distance isn't checked.
    bool IsValidTarget(ICharacter actor, GridPosition targetPosition, CharacterAbilityTargetType targetType);

    /// True if the ability can be aimed at this tile. Also considers who provokes or charms the actor.
    bool IsValidTargetDirectly(ICharacter actor, GridPosition targetPosition, CharacterAbilityTargetType targetType);
    bool IsCharmedBy(ICharacter actor, ICharacter target);

    TargetReachability CalcTargetReachability(ICharacter actor, CharacterPositions actingPositions, GridPosition targetPosition,
        CharacterAbilityRangeType rangeType, AbilityCategory category, CharacterAbility? ability = null);
    TargetReachability CalcTargetReachability(ICharacter actor, CharacterPositions actingPositions, CharacterPositions targetPositions,
        CharacterAbilityRangeType rangeType, AbilityCategory category, CharacterAbility? ability = null);

    void GetTargetsInAoeRange(CharacterAbilityExecutionDTO dto, CharacterPositions origins, int range, CharacterAbilityTargetType targetType,
        bool shouldIncludeOrigin, bool shouldIgnoreBlocks, CharacterAbilityExecutionDTO.IsTargetRelevant? isTargetRelevant,
        List<BattleMapTileData> result, bool shouldIgnoreValidity = false);
    void GetTargetsInMassRange(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, bool shouldExcludeSelf,
        CharacterAbilityExecutionDTO.IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity = false);
    void GetTargetsInChainRange(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, int chainSize,
        CharacterAbilityExecutionDTO.IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result);
    void GetTargetsInPiercingRange(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, int size,
        CharacterAbilityExecutionDTO.IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity = false);
    void GetTargetsInLineToTarget(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType,
        CharacterAbilityExecutionDTO.IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity = false);
    void GetTargetsInStraightLine(CharacterAbilityExecutionDTO dto, CharacterAbilityTargetType targetType, bool isVertical,
        CharacterAbilityExecutionDTO.IsTargetRelevant? isTargetRelevant, List<BattleMapTileData> result, bool shouldIgnoreValidity = false);

    /// Finds places for the enemies who arrive through the portal, which is the acting character: at most `amount` free tiles, the nearest to the portal
    /// first.
    void GetTargetsForPortalRange(CharacterAbilityExecutionDTO dto, int amount, List<BattleMapTileData> result);
}
