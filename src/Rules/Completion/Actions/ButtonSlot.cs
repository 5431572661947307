using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// One of the three places in the bottom row. Its look may change; the data from which it was built never does.
public sealed class ButtonSlot(ButtonData? data)
{
    public event Action<ButtonData>? OnDataMutated;
    public event Action<RewardsBoosterType>? OnRewardBoosterChosen;

    /// None: the place is empty.
    public ButtonData? Data => data;

    public void Clicked(CancellationToken token, object button) => data?.OnClick?.Invoke(token, button);
    public void Mutate(ButtonData look) => OnDataMutated?.Invoke(look);
    public void RewardBoosterChosen(RewardsBoosterType type) => OnRewardBoosterChosen?.Invoke(type);
}
