using Game.Kit;
using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// Lets the small half of a split button choose a booster. As long as nobody binds it, no button is split.
public interface IRewardBoosterMenu
{
    /// Called again whenever the button gets another battle.
    void Setup(SplitActionButton button, RewardsBoosterType chosen, Action<RewardsBoosterType> onChosen);
}
