using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// From where an ability reaches each tile, and from where it would if the tile were in sight. Good until anybody moves.
sealed class AbilityReachCache(BattleEngineUtils battle)
{
    readonly (TileSet InSight, TileSet Hidden)[] tiles = new (TileSet, TileSet)[TileSet.Capacity];
    TileSet known;
    ICharacter actor = null!;
    CharacterAbility? ability;

    public void SetActor(ICharacter actor) => (this.actor, ability) = (actor, null);

    /// True if the ability reaches other tiles than the last one. If nobody is protected, only the kind of range matters.
    public bool Consider(CharacterAbility ability, bool isAnybodyProtected)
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
