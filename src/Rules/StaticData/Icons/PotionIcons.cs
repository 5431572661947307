/*
 * Builds a potion's icon name, with the type before the class.
 */
using Game.Rewards.Items;

namespace Game.StaticData.Icons;

public static class PotionIcons
{
    public static string Get(PotionClass potionClass, PotionType type)
        => $"{IconNameConverter.FromEnum(type)}-potion-{IconNameConverter.FromEnum(potionClass)}";
}
