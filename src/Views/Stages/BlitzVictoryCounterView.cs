using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;
using static Game.Stages.IBlitzVictoryCounterViewModel;

namespace Game.Stages;

/// The number of turns within which the battle must be won for a blitz victory. Grey if that can't be achieved any more, and with a check mark if it was. A
/// click explains it.
public sealed class BlitzVictoryCounterView : Component, IUpdate
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    IBlitzVictoryCounterViewModel? viewModel;
    (int Turns, State State)? shown;

    public required Button mainButton { get; init; }
    public required Label counterText { get; init; }
    public required SpriteGraphic image { get; init; }
    public SceneObject? completedOverlay { get; init; }

    /// Creates the text for the number of turns within which the battle must be won. By default, it is only the number.
    public Func<int, string> wording { get; init; } = turns => $"{turns}";

    /// Shows within how many turns the battle must be won for a blitz victory. Null hides the counter.
    public void Init(IBlitzVictoryCounterViewModel? goal)
    {
        (viewModel, shown) = (goal, null);
        Object.SetActive(goal != null);
        Update();
    }

    public void Update()
    {
        if (viewModel == null || shown == (viewModel.Turns, viewModel.CounterState)) return;
        var (turns, state) = (shown = (viewModel.Turns, viewModel.CounterState)).Value;
        counterText.Text = state == State.Failed ? "" : wording(turns);
        image.Grey(state == State.Failed);
        completedOverlay?.SetActive(state == State.Completed);
    }

    protected override void OnCreate() => mainButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(mainButton.Object, viewModel!.TooltipProperties));
}
