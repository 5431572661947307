using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// One of the three places in the bottom row. Its look may change; the data from which it was built never does.
public sealed class ButtonSlot(ButtonData? data)
{
    ButtonData? mutated;

    public event Action<ButtonData>? OnDataMutated;
    public event Action<RewardsBoosterType>? OnRewardBoosterChosen;

    /// None: the place is empty.
    public ButtonData? Data => data;

    /// As it was last seen: whoever comes back to the row finds it so.
    public ButtonData? Look => mutated ?? data;

    public void Clicked(CancellationToken token, object button) => data?.OnClick?.Invoke(token, button);
    public void RewardBoosterChosen(RewardsBoosterType type) => OnRewardBoosterChosen?.Invoke(type);

    public void Mutate(ButtonData look)
    {
        mutated = look;
        OnDataMutated?.Invoke(look);
    }
}
