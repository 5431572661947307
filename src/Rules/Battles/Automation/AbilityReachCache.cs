using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Caches the tiles from which an ability can reach each target, with and without line of sight. Valid until a character moves.
sealed class AbilityReachCache(BattleEngineUtils battle)
{
    readonly (TileSet InSight, TileSet Hidden)[] tiles = new (TileSet, TileSet)[TileSet.Capacity];
    TileSet known;
    ICharacter actor = null!;
    CharacterAbility? ability;

    public void SetActor(ICharacter actor) => (this.actor, ability) = (actor, null);

    /// Selects the ability for which the tiles within reach are requested next. Returns true if the cached tiles can't be used for it, because its range
    /// differs from the previous ability's or because a character is protected from ranged or melee attacks.
    public bool SetAbility(CharacterAbility ability, bool isAnybodyProtected)
    {
        var isDifferent = isAnybodyProtected || this.ability?.RangeType != ability.RangeType;
        this.ability = ability;
        if (isDifferent) known = default;
        return isDifferent;
    }

    public (TileSet InSight, TileSet Hidden) this[int tile]
    {
        get
        {
            if (known.Contains(tile)) return tiles[tile];
            known |= TileSet.Of(tile);
            return tiles[tile] = (battle.BattleMapManager.GetReach(actor, tile, ability!.RangeType, ability.Category, ability, out var hidden), hidden);
        }
    }
}
