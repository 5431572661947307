using Game.Characters;
using Game.Rewards.Items;
using static Game.Dungeons.RovuvodeType;

namespace Game.Dungeons;

public static class RovuvodeTypeExtensions
{
    public static RovuvodeCategory ToCategory(this RovuvodeType type) => type switch
    {
        <= Courage => RovuvodeCategory.Potions,
        <= Artifacts3 => RovuvodeCategory.Artifacts,
        <= PinkPhantom => RovuvodeCategory.Phantom,
        <= Ravagers => RovuvodeCategory.Accessories,
        <= BlueDragonFood or PurpleDragonFood => RovuvodeCategory.DragonFood,
        _ => RovuvodeCategory.SeasonalBoss,
    };

    /// What the dungeon gives: potions of one class, food of one colour, runes for one role.
    public static PotionClass? ToPotionClass(this RovuvodeType type) => type <= Courage ? (PotionClass)type : null;

    public static DragonFoodColor? ToDragonFoodColor(this RovuvodeType type) => type switch
    {
        RedDragonFood => DragonFoodColor.Red,
        GreenDragonFood => DragonFoodColor.Green,
        BlueDragonFood => DragonFoodColor.Blue,
        PurpleDragonFood => DragonFoodColor.Purple,
        _ => null,
    };

    public static CharacterRoleCategory? ToCharacterRoleCategory(this RovuvodeType type) => type switch
    {
        PurplePhantom => CharacterRoleCategory.Melee,
        BluePhantom => CharacterRoleCategory.Ranged,
        GreenPhantom => CharacterRoleCategory.Support,
        PinkPhantom => CharacterRoleCategory.Tank,
        _ => null,
    };
}
