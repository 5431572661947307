using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Stages;
using Infrastructure.Logging;

namespace Game.Battles.Actions.Arrivals;

/// Those come out of the portal whose turn it is.
public sealed class BattleAtomicActionPortalSpawn : BattleAtomicAction
{
    public override bool DependsOnActorTile => false;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var (map, turn) = (dto.Utils.BattleMapManager, dto.Utils.BattleState.TurnsTaken);
        var spawns = dto.Utils.PortalSummonsManager.GetSpawnInfo(turn);
        if (spawns.Count == 0) return;
        map.GetTargetsForPortalRange(dto, spawns.Count, dto.Targets);
        for (var i = 0; i < spawns.Count; i++)
        {
            if ((i < dto.Targets.Count ? dto.Targets[i].Position : await FreeUpSpace(dto, cancellationToken)) is not { } place) return;
            dto.Utils.PortalSummonsManager.AddSpawnedCharacter(turn, await Spawn(dto, spawns[i], place, cancellationToken));
        }
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed) { }

    /// The weakest opponent makes room.
    static async ValueTask<GridPosition?> FreeUpSpace(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (dto.Utils.BattleState.GetCharacterActingTeam(dto.Character, true).MinBy(opponent => opponent.CurrHealth) is not { } victim)
        {
            VududuzLogger.LogWarning("No enemy found to free up space for portal spawn");
            return null;
        }
        var place = dto.Utils.BattleMapManager.GetCharacterPositions(victim).Origin;
        await ShowAbility(dto, [place], cancellationToken);
        await dto.Utils.AtomicActionUtils.KillCharacter(dto, victim, dto.Character, cancellationToken);
        return place;
    }

    static async ValueTask<ICharacter> Spawn(CharacterAbilityExecutionDTO dto, PortalSpawnInfo info, GridPosition place, CancellationToken cancellationToken)
    {
        var portal = dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character).Origin;
        await ShowAbility(dto, [], cancellationToken);
        var character = await dto.Utils.AtomicActionUtils.PerformPortalSpawn(dto.Character, place, portal, new(info.SpawnId, info.Level, info.Rank, info.AscensionLevel), cancellationToken);
        await ShowReaction(dto, character, cancellationToken);
        await dto.Utils.BattleMapVisuals.MoveCharacter(character, CharacterMoveType.Fly, place, [place], cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        return character;
    }
}
