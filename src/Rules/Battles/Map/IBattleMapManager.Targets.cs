using Game.Battles.Execution;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The shapes that abilities hit. Every query refills the list it is given.
public partial interface IBattleMapManager
{
    /// Whether the tile holds what the type asks for.
    bool IsValidTarget(ICharacter actor, GridPosition targetPosition, CharacterAbilityTargetType targetType);

    /// The same for a tile at which the ability itself is aimed: then it also matters who provokes or charms the actor.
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

    /// Free tiles around a portal, nearest first.
    void GetTargetsForPortalRange(CharacterAbilityExecutionDTO dto, int amount, List<BattleMapTileData> result);
}
