using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Automation;

/// The positions of all characters and the distances to them, for one decision. Valid until a character moves.
sealed class BattlefieldSnapshot(BattleEngineUtils battle)
{
    readonly List<CombatantSnapshot> fighters = [];
    readonly List<TileSet> adjacencyAreas = [];
    readonly DistanceField?[] distanceFields = new DistanceField?[TileSet.Capacity];
    TileSet knownWays, passable;
    bool ignoreConnections;
    int count;

    public ReadOnlySpan<CombatantSnapshot> Fighters => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(fighters)[..count];

    /// True if any character in the battle is protected from melee or from ranged attacks.
    public bool IsAnybodyProtected { get; private set; }

    /// The tiles that have the same neighbouring characters as the tiles in standTiles. Only counts neighbours with a modifier that depends on whether an
    /// attacker is next to them.
    public TileSet TilesWithSameNeighbours(TileSet standTiles)
    {
        var equivalentTiles = ~default(TileSet);
        foreach (var adjacentTiles in adjacencyAreas) equivalentTiles &= adjacentTiles.Overlaps(standTiles) ? adjacentTiles : ~adjacentTiles;
        return equivalentTiles;
    }

    /// Takes a snapshot of all fighters in the battle, from which the effects of possible actions are predicted. `ally` determines which fighters count as
    /// allies. For a summoned character, pass its summoner.
    public void Capture(ICharacter ally)
    {
        (count, knownWays, IsAnybodyProtected) = (0, default, false);
        adjacencyAreas.Clear();
        foreach (var character in battle.BattleState.ActingCharacters)
        {
            IsAnybodyProtected |= character.HasNonAdjacentProtectionModifier || character.HasAdjacentProtectionModifier;
            if (!character.IsInteractable || character.HasUntargetableModifier) continue;
            if (DoesNearnessMatterTo(character)) adjacencyAreas.Add(TilesBeside(character));
            if (count == fighters.Count) fighters.Add(new());
            fighters[count++].Capture(character, battle.BattleState.IsSameTeam(ally, character), battle.BattleMapManager);
        }
    }

    static bool DoesNearnessMatterTo(ICharacter character) => character.ContextData.HoldsModifier(ModifierType.NonAdjacentAttacksModifier)
        || character.ContextData.HoldsModifier(ModifierType.NonAdjacentDamageModifier) || character.ContextData.HoldsModifier(ModifierType.MeleeDamageModifier);

    public TileSet TilesBeside(ICharacter character)
    {
        var (map, adjacentTiles) = (battle.BattleMapManager, default(TileSet));
        foreach (var tile in map.TilesOf(map.GetCharacterPositions(character))) adjacentTiles |= map.Area.ReachableNeighbours(tile);
        return adjacentTiles;
    }

    /// Prepares the calculation of walking distances on the board for this character. Distances that are already known are kept if he can cross the same
    /// tiles as the previous one.
    public void PrepareDistances(ICharacter walker)
    {
        var (passable, ignoreConnections) = (battle.BattleMapManager.PassableFor(walker), walker.CanMoveBetweenElevations);
        if (passable != this.passable || ignoreConnections != this.ignoreConnections) knownWays = default;
        (this.passable, this.ignoreConnections) = (passable, ignoreConnections);
    }

    public DistanceField DistancesTo(int tile)
    {
        var field = distanceFields[tile] ??= new();
        if (knownWays.Contains(tile)) return field;
        knownWays |= TileSet.Of(tile);
        field.Flood(battle.BattleMapManager.Area, tile, passable, ignoreConnections, MovementStoppingTilesEffects.Costly);
        return field;
    }
}
