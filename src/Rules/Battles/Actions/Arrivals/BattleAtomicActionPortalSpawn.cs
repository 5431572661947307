/*
 * Each portal turn, Execute asks the portal summons manager which spawns are due and brings them
 * in one after another. A newcomer takes the first tile in dto.Targets with room for it. If there
 * is none, FreeUpSpace kills an opponent to make a place, and if that fails too, this spawn is
 * skipped and the next one tried. Spawn creates the character and plays its arrival, and Execute
 * then registers it with the manager under the same turn number.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Stages;
using Infrastructure.Logging;

namespace Game.Battles.Actions.Arrivals;

/// In a portal battle, adds the enemies that come through the portal in this turn.
public sealed class BattleAtomicActionPortalSpawn : BattleAtomicAction
{
    public override bool DependsOnActorTile => false;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var (map, turn) = (dto.Utils.BattleMapManager, dto.Utils.BattleState.TurnsTaken);
        var spawns = dto.Utils.PortalSummonsManager.GetSpawnInfo(turn);
        if (spawns.Count == 0) return;
        // Fills dto.Targets once for all spawns. Room is checked again for each newcomer, because
        // earlier arrivals may have taken some of these tiles.
        map.GetTargetsForPortalRange(dto, int.MaxValue, dto.Targets);
        foreach (var spawn in spawns)
        {
            // Only the base data of the sample is used, to know the newcomer's size before the
            // real character exists.
            var newcomer = dto.Utils.SampleMinions.Get(dto.Character, spawn.SpawnId, spawn.Level).BaseData;
            var free = dto.Targets.Find(tile => map.HasRoom(newcomer, tile.Position));
            if ((free?.Position ?? await FreeUpSpace(dto, newcomer, cancellationToken)) is not { } place) continue;
            dto.Utils.PortalSummonsManager.AddSpawnedCharacter(turn, await Spawn(dto, spawn, place, cancellationToken));
        }
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed) { }

    /// Makes space for a character that arrives through the portal, by killing the weakest opponent of the acting character whose place is large enough.
    /// Returns the free position, or null if there is none.
    static async ValueTask<GridPosition?> FreeUpSpace(CharacterAbilityExecutionDTO dto, CharacterBaseData newcomer, CancellationToken cancellationToken)
    {
        var map = dto.Utils.BattleMapManager;
        foreach (var victim in dto.Utils.BattleState.GetCharacterActingTeam(dto.Character, true).OrderBy(opponent => opponent.CurrHealth))
        {
            var origin = map.GetCharacterPositions(victim).Origin;
            // Tries each origin from which the newcomer's area would cover the victim's origin. A
            // 2x2 newcomer and a victim at (5, 5) give (5, 5), (4, 5), (5, 4) and (4, 4). The cast
            // to a nullable type makes FirstOrDefault return null when nothing fits, instead of a
            // default position that looks valid.
            var place = Enumerable.Range(0, newcomer.TileWidth * newcomer.TileHeight)
                .Select(i => (GridPosition?)new GridPosition(origin.X - i % newcomer.TileWidth, origin.Y - i / newcomer.TileWidth))
                .FirstOrDefault(corner => map.HasRoom(newcomer, corner!.Value, victim));
            if (place == null) continue;

            // The kill comes only after a place is found, so no opponent dies in vain.
            await AnimateCharacterAbility(dto, [origin], cancellationToken);
            await dto.Utils.AtomicActionUtils.KillCharacter(dto, victim, dto.Character, cancellationToken);
            return place;
        }
        VududuzLogger.LogWarning("No enemy found to free up space for portal spawn");
        return null;
    }

    static async ValueTask<ICharacter> Spawn(CharacterAbilityExecutionDTO dto, PortalSpawnInfo info, GridPosition place, CancellationToken cancellationToken)
    {
        var portal = dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character).Origin;
        await AnimateCharacterAbility(dto, [], cancellationToken);
        var character = await dto.Utils.AtomicActionUtils.PerformPortalSpawn(dto.Character, place,
            portal, new(info.SpawnId, info.Level, info.Rank, info.AscensionLevel), cancellationToken);
        await AnimateTargetReaction(dto, character, cancellationToken);
        await dto.Utils.BattleMapVisuals.MoveCharacter(character, CharacterMoveType.Fly, place, [place], cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        return character;
    }
}
