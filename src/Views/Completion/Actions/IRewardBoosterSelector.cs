using Game.Kit;
using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// The menu in which the player selects a reward booster, which multiplies the price and the rewards of a battle. Opened by the small half of a split button.
/// Without an implementation, buttons aren't split.
public interface IRewardBoosterSelector
{
    /// Prepares the menu in which the player selects a booster for the rewards of a battle. Called again whenever the button is used for another battle.
    void Setup(SplitActionButton button, RewardsBoosterType chosen, Action<RewardsBoosterType> onChosen);
}
