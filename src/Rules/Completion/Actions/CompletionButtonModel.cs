using Game.Rewards.Items;

namespace Game.Completion.Actions;

/// One of the three positions in the row of buttons at the bottom of a battle's result screen. The look of its button can change, but not the button's
/// original data.
public sealed class CompletionButtonModel(ButtonData? data)
{
    ButtonData? mutated;

    public event Action<ButtonData>? OnDataMutated;
    public event Action<RewardsBoosterType>? OnRewardBoosterChosen;

    /// The button at this position of the result screen. Null if the position is empty.
    public ButtonData? Data => data;

    /// The button as it was last shown, so that it looks the same when the row of buttons is shown again.
    public ButtonData? Look => mutated ?? data;

    public void Clicked(CancellationToken token, object button) => data?.OnClick?.Invoke(token, button);
    public void RewardBoosterChosen(RewardsBoosterType type) => OnRewardBoosterChosen?.Invoke(type);

    public void Mutate(ButtonData look)
    {
        mutated = look;
        OnDataMutated?.Invoke(look);
    }
}
