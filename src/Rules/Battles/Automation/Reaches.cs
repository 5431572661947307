using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// From where an ability reaches each tile, and from where it would if the tile were in sight. Good until anybody moves.
sealed class Reaches(BattleEngineUtils battle)
{
    readonly (TileSet InSight, TileSet Hidden)[] tiles = new (TileSet, TileSet)[TileSet.Capacity];
    TileSet known;
    ICharacter actor = null!;
    CharacterAbility ability = null!;

    public void Consider(ICharacter actor, CharacterAbility ability) => (this.actor, this.ability, known) = (actor, ability, default);

    public (TileSet InSight, TileSet Hidden) this[int tile]
    {
        get
        {
            if (known.Contains(tile)) return tiles[tile];
            known |= TileSet.Of(tile);
            return tiles[tile] = (battle.BattleMapManager.GetReach(actor, tile, ability.RangeType, ability.Category, ability, out var hidden), hidden);
        }
    }
}
