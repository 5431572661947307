/*
 * Shows the title and count of the current wave, and hides itself while the view model has no
 * count.
 */
using Engine;
using Engine.Typography;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Progress;

public sealed class BattleWavesCounterView : Component
{
    [Inject] readonly BattleWavesCounterViewModel viewModel = null!;

    public required Label waveCounterValueText { get; init; }

    protected override void OnCreate()
    {
        // Subscribed on creation, not on enabling, because RefreshUI can switch this object off
        // and a later event must switch it on again.
        Listen(() => viewModel.OnRefreshNeeded += RefreshUI, () => viewModel.OnRefreshNeeded -= RefreshUI);
        RefreshUI();
    }

    void RefreshUI()
    {
        Object.SetActive(viewModel.WaveCounterValue != null);
        waveCounterValueText.Text = $"{viewModel.Title} {viewModel.WaveCounterValue}";
        // Measured after the text is set, as the preferred size depends on it.
        waveCounterValueText.Object.SizeDelta = waveCounterValueText.Preferred;
    }
}
