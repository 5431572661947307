using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Arena;

/// When the cycle ends, or the next one begins. Dots run as long as the server may still tell.
public sealed class CycleTimer : Component, IUpdate
{
    [Inject] readonly ArenaMode mode = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly ArenaEmptyState emptyState = null!;
    (bool IsRunning, bool IsSilent, long Seconds) shown = (false, false, -1);

    public required Label label { get; init; }
    public required SceneObject connectingIndicator { get; init; }

    public static CycleTimer Build(IPlaced at)
    {
        var chip = at.Paint(new ChipPlate()).Center(330, 44);
        chip.Icon("clock", 35).Left(x: 6);
        return chip.Object.Add(new CycleTimer
        {
            label = chip.Text("", Letters.Bright(23)).AutoSize(15).Fill(sides: 24, ends: 0).Move(x: 18),
            connectingIndicator = chip.Waiting(34).Object,
        });
    }

    public void Update()
    {
        var now = clock.Now;
        var isRunning = mode.Stats.IsCycleInProgress;
        var seconds = isRunning ? mode.Stats.SecondsRemaining
            : mode.Manager.SessionInitModel?.GetRelevantEvent(now) is { } next ? (long)(next.StartDate - now).TotalSeconds
            : players.LocalPlayer?.data.ruzOriProgressData is { downTimeEndTimestamp: var end } && end > now.toTimestamp() ? (end - now.toTimestamp()) / 1000
            : 0;
        var isSilent = seconds <= 0 && emptyState.IsSilent;
        if (shown == (isRunning, isSilent, seconds)) return;
        shown = (isRunning, isSilent, seconds);
        connectingIndicator.SetActive(seconds <= 0 && !isSilent);
        label.Text = isSilent ? "General.NoConnection".Translate() : seconds <= 0 ? "" : $"{(isRunning ? "Arena.EndsIn" : "Arena.StartsIn").Translate()} {TimeFormatter.FormatTimer(seconds, shorten: true, 2)}";
    }
}
