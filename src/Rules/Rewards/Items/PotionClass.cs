namespace Game.Rewards.Items;

/// The classes of potions. Similar to CharacterClasses, but with other numbers and one more value.
public enum PotionClass
{
    Wisdom = 0,
    Force = 1,
    Faith = 2,
    Valor = 3,
    Courage = 4,
}
