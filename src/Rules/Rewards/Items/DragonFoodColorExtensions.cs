using Game.Characters;

namespace Game.Rewards.Items;

/// Dragons of a class eat food of its colour.
public static class DragonFoodColorExtensions
{
    public static CharacterClasses ToCharacterClass(this DragonFoodColor color) => color switch
    {
        DragonFoodColor.Red => CharacterClasses.Force,
        DragonFoodColor.Green => CharacterClasses.Faith,
        DragonFoodColor.Blue => CharacterClasses.Wisdom,
        _ => CharacterClasses.Valor,
    };

    public static DragonFoodColor ToDragonFoodColor(this CharacterClasses characterClass) =>
        Enum.GetValues<DragonFoodColor>().First(color => color.ToCharacterClass() == characterClass);
}
