using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Automation;

/// Who stands around, and how far it is to them. Good until anybody moves.
sealed class BattlefieldSnapshot(BattleEngineUtils battle)
{
    readonly List<CombatantSnapshot> fighters = [];
    readonly List<TileSet> besideSensitive = [];
    readonly DistanceField?[] ways = new DistanceField?[TileSet.Capacity];
    TileSet knownWays, passable;
    bool ignoreConnections;
    int count;

    public ReadOnlySpan<CombatantSnapshot> Fighters => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(fighters)[..count];

    /// True if somebody can't be struck from near by, or from afar, by some abilities.
    public bool IsAnybodyProtected { get; private set; }

    /// The tiles from which the same characters are neighbours, as far as it matters to them whether a blow comes from near by.
    public TileSet TilesWithSameNeighbours(TileSet stand)
    {
        var alike = ~default(TileSet);
        foreach (var beside in besideSensitive) alike &= beside.Overlaps(stand) ? beside : ~beside;
        return alike;
    }

    /// Looks with the eyes of this character's side. For a summoned character it is the summoner.
    public void Look(ICharacter ofTheSide)
    {
        (count, knownWays, IsAnybodyProtected) = (0, default, false);
        besideSensitive.Clear();
        foreach (var character in battle.BattleState.ActingCharacters)
        {
            IsAnybodyProtected |= character.HasNonAdjacentProtectionModifier || character.HasAdjacentProtectionModifier;
            if (!character.IsInteractable || character.HasUntargetableModifier) continue;
            if (DoesNearnessMatterTo(character)) besideSensitive.Add(TilesBeside(character));
            if (count == fighters.Count) fighters.Add(new());
            fighters[count++].Look(character, battle.BattleState.IsSameTeam(ofTheSide, character), battle.BattleMapManager);
        }
    }

    static bool DoesNearnessMatterTo(ICharacter character) => character.ContextData.HoldsModifier(ModifierType.NonAdjacentAttacksModifier)
        || character.ContextData.HoldsModifier(ModifierType.NonAdjacentDamageModifier) || character.ContextData.HoldsModifier(ModifierType.MeleeDamageModifier);

    public TileSet TilesBeside(ICharacter character)
    {
        var (map, beside) = (battle.BattleMapManager, default(TileSet));
        foreach (var tile in map.TilesOf(map.GetCharacterPositions(character))) beside |= map.Area.Near(tile);
        return beside;
    }

    /// Ways stay known for the next walker if he can cross the same tiles.
    public void PrepareDistances(ICharacter walker)
    {
        var (passable, ignoreConnections) = (battle.BattleMapManager.PassableFor(walker), walker.CanMoveBetweenElevations);
        if (passable != this.passable || ignoreConnections != this.ignoreConnections) knownWays = default;
        (this.passable, this.ignoreConnections) = (passable, ignoreConnections);
    }

    public DistanceField DistancesTo(int tile)
    {
        var field = ways[tile] ??= new();
        if (knownWays.Contains(tile)) return field;
        knownWays |= TileSet.Of(tile);
        field.Flood(battle.BattleMapManager.Area, tile, passable, ignoreConnections, MovementStoppingTilesEffects.Costly);
        return field;
    }
}
