/*
 * Turns the aimed position of the chosen battle action into at most one target tile. The tile may
 * be unoccupied: the relevance check then receives null as the character and decides about it.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// The action affects only the tile at which the ability is aimed.
public sealed class BattleAtomicActionTargetSelectionStrategySingle : BattleAtomicActionTargetSelectionStrategy
{
    public override bool NeedsAim => true;
    protected override bool AreTilesChosenFromActor => false;
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => true;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto,
        List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions)
    {
        targets.Clear();
        var option = dto.BattleActionOption;
        var occupant = dto.Utils.BattleMapManager.GetCharacterOnTile(option.targetPosition);
        // True if a teammate of the actor stands on the aimed tile although another character was
        // meant. An enemy in the target's place doesn't block the action, nor does a teammate if
        // the option names no target.
        var isFriendInTheWay = occupant != null && option.target != null && occupant != option.target
            && dto.Utils.BattleState.IsSameTeam(dto.Character, occupant);
        if (dto.Utils.BattleMapManager.GetTileData(option.targetPosition) is { } tile && !isFriendInTheWay && isTargetRelevant?.Invoke(dto, occupant) != false)
            targets.Add(tile);
    }
}
