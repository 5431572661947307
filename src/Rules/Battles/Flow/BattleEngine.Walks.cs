/*
 * Draws the characters of a wave and walks them to their places or to the exit. StartWave calls
 * DrawCharacters before HandleWaveStartVisuals, so that the walkers already stand at their entry
 * positions. Entrance and exit share WalkCharactersToNextPosition, which takes one function for
 * the start and one for the goal; a null start means that the character doesn't walk.
 */
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Flow;

/// The part that animates how the party enters and leaves. It changes nothing in the battle, so it doesn't use the battle's random numbers.
public sealed partial class BattleEngine
{
    const int MOVEMENT_BASE_DELAY_MS = 100, MOVEMENT_RANDOM_MIN_DELAY_MS = 100, MOVEMENT_RANDOM_MAX_DELAY_MS = 300;

    async ValueTask DrawCharacters(int wave, CancellationToken cancellationToken)
    {
        foreach (var character in State.TurnSafeCharactersAndDragons)
        {
            var isEnemy = State.IsEnemy(character);
            var isOfTheParty = !isEnemy && !State.IsExtraCharacter(character);
            // After the first wave the party and both dragons are already drawn, so just the new
            // enemies and extras are added.
            var isThereAlready = wave > 0 && (character.IsDragon || isOfTheParty);
            if (isThereAlready) continue;
            // Without an entry position, and in instant battles, the character is drawn directly
            // at its place.
            var start = State.IsInstantBattle ? null : EntryPositions(character);
            await battle.BattleMapVisuals.DrawCharacter(character, start?.Origin ?? OriginOf(character), isEnemy, cancellationToken);
            if (!isOfTheParty || character.IsDragon) battle.BattleMapVisuals.UpdateLookAtDirections(character, battle.BattleMapManager.MapBounds);
        }
    }

    async ValueTask HandleWaveStartVisuals(int wave, CancellationToken cancellationToken)
    {
        // Awaited only after the walk, so that camera and characters move at the same time.
        var camera = listener.OnWaveStarting(wave, cancellationToken);
        await WalkCharactersToNextPosition(character => EntryPositions(character)?.Origin, OriginOf, cancellationToken);
        await camera;
    }

    ValueTask LeaveByExit(CancellationToken cancellationToken) =>
        WalkCharactersToNextPosition(character => State.IsEnemy(character) ? null : OriginOf(character),
            _ => battle.BattleMapManager.BattleMapData.ExitPoint, cancellationToken);

    /// Moves all characters one after another, first the enemies' dragon, last the player's. Completes when the last one has arrived.
    async ValueTask WalkCharactersToNextPosition(Func<ICharacter, GridPosition?> from, Func<ICharacter, GridPosition> to, CancellationToken cancellationToken)
    {
        var map = battle.BattleMapManager;
        var (delay, walks) = (MOVEMENT_BASE_DELAY_MS, new List<Task>());
        map.ShouldIgnoreMapBounds = true;
        foreach (var character in State.TurnSafeCharactersAndDragons.OrderBy(character => !character.IsDragon ? 1 : State.IsEnemy(character) ? 0 : 2))
        {
            // Enemies other than their dragon don't walk, nor do extra characters or the dead.
            if (!character.IsAlive || State.IsExtraCharacter(character) || State.IsEnemy(character) && !character.IsDragon) continue;
            var goal = to(character);
            if (from(character) is not { } start) continue;

            var path = new List<GridPosition>();
            map.GetMovementPath(character, start, goal, character.IsDragon ? CharacterMoveType.Fly : CharacterMoveType.Walk,
                true, MovementStoppingTilesEffects.Costly, true, path);
            // Collected instead of awaited, so the walks overlap, each starting after its own
            // delay.
            walks.Add(battle.BattleMapVisuals.MoveCharacter(character, CharacterMoveType.Walk, goal, path, cancellationToken, delay, map.MapBounds).AsTask());
            // The upper bound of Next is exclusive, hence the + 1. The first walk starts after 100
            // ms, the second after 200 to 400, the third after 300 to 700.
            delay += Random.Shared.Next(MOVEMENT_RANDOM_MIN_DELAY_MS, MOVEMENT_RANDOM_MAX_DELAY_MS + 1);
        }
        // Can be reset before the walks end, because the paths have been computed by now.
        map.ShouldIgnoreMapBounds = false;
        await Task.WhenAll(walks);
    }

    GridPosition OriginOf(ICharacter character) => battle.BattleMapManager.GetCharacterPositions(character).Origin;
}
