namespace Game.Characters;

/// Encodes a hero's rank and level in the amount of a reward.
public static class HeroAmountExtensionMethods
{
    public static int CharacterRankAndLevelToAmount(int rank, int level) => rank + level * 1000;
    public static int AmountToCharacterLevel(int amount) => amount / 1000;
    public static int AmountToCharacterRank(int amount) => amount % 100;
}
