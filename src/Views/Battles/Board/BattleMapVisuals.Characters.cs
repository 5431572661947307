/*
 * Keeps one HeroVisuals for each drawn character and moves it across the battlefield.
 * DrawCharacter fills drawnCharacterObjects, from which the other methods take the visuals, so it
 * has to come before any move. A party member drawn while isPartyOutside is set stays unseen at
 * the entrance until MoveCharacter walks it in. Visuals in dying are left alone when a character
 * is removed or redrawn, and only RemoveEverybody clears them too.
 */
using System.Numerics;
using Engine;
using Game.Battles.Map;
using Game.Characters;
using Infrastructure.Waiting;

namespace Game.Battles.Board;

/// The part of the battle map that lets characters appear, move and disappear.
public sealed partial class BattleMapVisuals
{
    const string PoolTag = nameof(BattleMapVisuals);

    /// The speed factor when the party runs to the next wave, so that it keeps up with the camera, and when it leaves.
    const float MarchHaste = 2;
    readonly Dictionary<ICharacter, HeroVisuals> drawnCharacterObjects = [];

    /// The characters whose death is still being animated, with the task of that animation.
    readonly Dictionary<HeroVisuals, Task> dying = [];
    /// <summary>
    /// While true, party members drawn at the entry point wait at the entrance. The first move of
    /// any character clears it.
    /// </summary>
    bool isPartyOutside;

    public IReadOnlyDictionary<ICharacter, HeroVisuals> DrawnCharacters => drawnCharacterObjects;

    public async ValueTask DrawCharacter(ICharacter character, GridPosition position, bool isEnemy, CancellationToken cancellationToken)
    {
        // A revived character appears after its death animation, so that it isn't visible twice.
        if (drawnCharacterObjects.TryGetValue(character, out var fallen) && dying.TryGetValue(fallen, out var fall)) await fall;
        // Enemies, dragons, extra characters and everybody in an instant battle skip the entrance
        // and appear at their place at once.
        var waitsOutside = isPartyOutside && position == layout.Map.EntryPoint && !isEnemy
            && !character.IsDragon && !State.IsInstantBattle && !State.IsExtraCharacter(character);
        var visuals = HeroVisuals.Create(characters, character, waitsOutside ? layout.Entrance : PlaceOf(character, position));
        if (WatchesFromRock(character)) visuals.Object.Scale = new(layout.DragonSize);
        // If loading fails or is cancelled, the new visuals are removed again. The dictionary
        // hasn't been changed yet, so it still holds the earlier entry.
        try { await visuals.LoadHero(heroesMemoryPool, PoolTag, !isEnemy, character == State.BossCharacter, cancellationToken); }
        catch
        {
            DespawnCharacterVisuals(visuals);
            throw;
        }
        // Looked up again, since the entry may have changed during the awaits. The earlier visuals
        // go only now that their replacement is loaded.
        if (drawnCharacterObjects.TryGetValue(character, out var earlier) && !dying.ContainsKey(earlier)) DespawnCharacterVisuals(earlier);
        drawnCharacterObjects[character] = visuals;
        // Left invisible on purpose: MoveCharacter recognises a waiting character by that and lets
        // it walk in.
        if (waitsOutside) return;
        Appear(visuals);
        UpdateLookAtDirections(character, battle!.BattleMapManager.MapBounds);
    }

    /// <summary>
    /// A dying character only loses its entry here. Its object stays for the rest of the death
    /// animation.
    /// </summary>
    public void RemoveCharacter(ICharacter character)
    {
        if (drawnCharacterObjects.Remove(character, out var visuals) && !dying.ContainsKey(visuals)) DespawnCharacterVisuals(visuals);
    }

    public void CleanupDeadCharacters()
    {
        // The matching keys are copied first, so that the loop doesn't enumerate the dictionary
        // while RemoveCharacter changes it.
        foreach (var character in drawnCharacterObjects.Keys.Where(character => !character.IsAlive).ToArray()) RemoveCharacter(character);
    }

    public void ToggleCharacterAppearance(ICharacter character, bool isGrayScale)
    {
        if (character.Type != CharacterTypes.CharacterTypeDynamicBattleObject) drawnCharacterObjects.GetValueOrDefault(character)?.ToggleGrayScale(isGrayScale);
    }

    /// <summary>
    /// Turns a character towards the middle column of the given bounds: it looks right only if it
    /// stands left of that. The character must have been drawn, or the lookup throws.
    /// </summary>
    public void UpdateLookAtDirections(ICharacter character, Bounds2Int mapBounds)
    {
        var visuals = drawnCharacterObjects[character];
        visuals.HeroAnimations.LookRight(visuals.Object.Position.X < layout.Feet(new(mapBounds.xCenter, mapBounds.yMin)).X);
    }

    /// <summary>
    /// Non-null focusBounds mark a march of the party, which is faster and ends with a new look
    /// direction. Without a path, or in an instant battle, the character is simply placed at its
    /// position.
    /// </summary>
    public async ValueTask MoveCharacter(ICharacter character, CharacterMoveType moveType, GridPosition position, IReadOnlyList<GridPosition>? path,
        CancellationToken cancellationToken, int delayMS = 0, Bounds2Int? focusBounds = null)
    {
        var visuals = drawnCharacterObjects[character];
        var isMarch = focusBounds is not null;
        isPartyOutside = false;
        if (path is null || State.IsInstantBattle)
        {
            visuals.Object.Position = PlaceOf(character, position);
            visuals.IsVisible = true;
        }
        else if (!visuals.IsVisible) await WalkIn(visuals, path, delayMS, cancellationToken);
        else if (isMarch && position == layout.Map.ExitPoint && State.IsBattleOver()) await WalkOut(visuals, path, delayMS, cancellationToken);
        else if (path.Count > 0) await Move(visuals, moveType, path, delayMS, isMarch ? MarchHaste : 1, cancellationToken);
        // The character may have been removed during the awaited move, and UpdateLookAtDirections
        // would throw for a missing one.
        if (focusBounds is { } bounds && drawnCharacterObjects.ContainsKey(character)) UpdateLookAtDirections(character, bounds);
    }

    /// <summary>
    /// A teleport uses only the first tile of the path, so the path must not be empty.
    /// MoveCharacter checks that before it calls.
    /// </summary>
    Task Move(HeroVisuals visuals, CharacterMoveType moveType, IReadOnlyList<GridPosition> path, int delayMS, float speedFactor, CancellationToken token)
        => moveType switch
        {
            CharacterMoveType.Walk or CharacterMoveType.Fly => visuals.HeroAnimations.MoveToTarget(WorldPathOf(visuals, path), token, delayMS, speedFactor),
            CharacterMoveType.Teleport => visuals.HeroAnimations.TeleportToTarget(ground.ToWorld(PlaceOf(visuals.Hero, path[0])), token, delayMS),
            _ => throw new ArgumentOutOfRangeException(nameof(moveType), moveType, null),
        };

    async Task WalkIn(HeroVisuals visuals, IReadOnlyList<GridPosition> path, int delayMS, CancellationToken token)
    {
        await Loop.Delay(delayMS / 1000.0, token: token);
        var waypoints = WorldPathOf(visuals, path);
        // Leads the character from the entrance over the entry tile before it follows the path.
        waypoints.Insert(0, ground.ToWorld(layout.Feet(layout.Map.EntryPoint)));
        Appear(visuals);
        await visuals.HeroAnimations.MoveToTarget(waypoints, token);
    }

    /// Lets a character leave the board, even if it is still cheering. Dragons stay.
    async Task WalkOut(HeroVisuals visuals, IReadOnlyList<GridPosition> path, int delayMS, CancellationToken token)
    {
        if (visuals.Hero.IsDragon) return;
        await Loop.Delay(delayMS / 1000.0, token: token);
        visuals.HeroAnimations.Interrupt();
        var waypoints = WorldPathOf(visuals, path);
        waypoints.Add(ground.ToWorld(layout.Exit));
        // The walk is started but not awaited yet, because the fade has to begin while the
        // character is still walking, once it is above the middle of the exit tile.
        var (walk, edge) = (visuals.HeroAnimations.MoveToTarget(waypoints, token, speedFactor: MarchHaste), layout.Middle(layout.Map.ExitPoint).Y);
        await Loop.Until(() => walk.IsCompleted || visuals.Object.Position.Y > edge, token);
        await Task.WhenAll(walk, visuals.FadeOut(token));
    }

    /// <summary>
    /// Returns the hero's own work buffer, which the next call for the same visuals clears. Callers
    /// may add waypoints but must not keep the list.
    /// </summary>
    List<Vector2> WorldPathOf(HeroVisuals visuals, IReadOnlyList<GridPosition> path)
    {
        var waypoints = visuals.HeroAnimations.heroPathWorkBuffer;
        waypoints.Clear();
        var wave = layout.WaveOf(layout.TileAt(visuals.Object.Position));
        foreach (var tile in path)
        {
            // Entering a later wave inserts both ends of the road once. Starting in wave 0, tiles
            // of waves 0, 1 and 1 give five waypoints: tile, road start, road end, tile, tile.
            if (!WatchesFromRock(visuals.Hero) && layout.WaveOf(tile) is var next && next > wave)
            {
                var (from, to) = layout.RoadTo(wave = next);
                waypoints.Add(ground.ToWorld(layout.Feet(from)));
                waypoints.Add(ground.ToWorld(layout.Feet(to)));
            }
            waypoints.Add(ground.ToWorld(PlaceOf(visuals.Hero, tile)));
        }
        return waypoints;
    }

    bool WatchesFromRock(ICharacter character) => character == State.FriendlyDragon || character == State.EnemyDragon;

    /// The position of a character: the centre of its tiles, or beside the board for dragons.
    Vector2 PlaceOf(ICharacter character, GridPosition origin) => WatchesFromRock(character)
        ? layout.Rock(layout.Map.Waves[State.Wave], isEnemy: character == State.EnemyDragon)
        : layout.Feet(origin) + new Vector2(character.BaseData.TileWidth - 1, (character.BaseData.TileHeight - 1) / 4f) * BoardLayout.TileSize / 2;

    /// <summary>
    /// The fade isn't awaited, so a character can already walk while it becomes visible.
    /// </summary>
    void Appear(HeroVisuals visuals)
    {
        visuals.IsVisible = true;
        if (!State.IsInstantBattle) visuals.FadeIn().Forget();
    }

    void RemoveEverybody()
    {
        // Union yields visuals only once even if they are in both collections, so nothing is
        // despawned twice.
        foreach (var visuals in drawnCharacterObjects.Values.Union(dying.Keys)) DespawnCharacterVisuals(visuals);
        drawnCharacterObjects.Clear();
        dying.Clear();
    }

    void DespawnCharacterVisuals(HeroVisuals visuals)
    {
        // The avatar returns to the pool only if it is still attached to these visuals, and before
        // their object is destroyed.
        if (visuals.Avatar is { } avatar && avatar.Object.Parent == visuals.mainSortingGroup.Object) heroesMemoryPool.Despawn(avatar);
        visuals.Object.SetActive(false);
        visuals.Object.Destroy();
    }
}
