using Game.Kit;
using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// The menu in which a split button's small half selects a reward booster. Without an implementation, buttons aren't split.
public interface IRewardBoosterMenu
{
    /// Sets up the menu for a battle. Called again whenever the button is used for another one.
    void Setup(SplitActionButton button, RewardsBoosterType chosen, Action<RewardsBoosterType> onChosen);
}
