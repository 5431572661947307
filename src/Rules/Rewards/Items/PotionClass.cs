namespace Game.Rewards.Items;

/// Bears the names of the heroes' classes in another order, and one more.
public enum PotionClass
{
    Wisdom = 0,
    Force = 1,
    Faith = 2,
    Valor = 3,
    Courage = 4,
}
