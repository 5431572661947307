using Game.Rewards.Items;

namespace Game.Heroes.Training;

/// The price for training a hero: gold, and potions of one class.
public sealed record TrainingCosts(int Gold = 0, PotionsTriplet ConsumablePotions = default, PotionClass PotionClass = PotionClass.Wisdom,
    TrainingCosts.State CostState = TrainingCosts.State.NotSet)
{
    /// Whether a hero's training costs anything. With NotSet, no price is shown.
    public enum State { NotSet, Pay }

    public TrainingCosts Reset() => new(PotionClass: PotionClass);
    public TrainingCosts AddGold(int amount) => this with { Gold = Gold + amount };
    public TrainingCosts AddPotions(PotionType type, int amount) => this with { ConsumablePotions = ConsumablePotions.Add(type, amount) };
    public TrainingCosts SetState(State state) => this with { CostState = state };
}
