using Game.Rewards.Items;

namespace Game.StaticData.Icons;

public static class PotionIcons
{
    public static string Get(PotionClass potionClass, PotionType type) => $"{IconNameResolver.Word(type)}-potion-{IconNameResolver.Word(potionClass)}";
}
