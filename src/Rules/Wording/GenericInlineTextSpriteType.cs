/*
 * Lists the general text icons; SpriteName uses iron's for unhandled values.
 */
namespace Game.Wording;

public enum GenericInlineTextSpriteType
{
    Power = 0,
    Xp = 1,
    Damage = 2,
    Shield = 3,
    StarGold = 4,
    StarPurple = 5,
    StarBlitz = 6,
    GoldCoin = 7,
    Wood = 8,
    Iron = 9,
}
