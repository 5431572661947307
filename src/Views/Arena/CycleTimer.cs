/*
 * Shows how long the cycle still runs or when the next one starts. Update watches for a change of
 * state and then sets up the texts, the indicator and the width of the chip. Between such changes,
 * the timer gets its numbers by calling SecondsLeft through the delegate it was given.
 */
using Engine;
using Game.Kit;
using Game.Players;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Arena;

/// Counts down to the end of the arena's cycle or to the start of the next one. Shows an animation while waiting for the server.
public sealed class CycleTimer : Component, IUpdate
{
    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly ITimeProvider clock = null!;
    /// <summary>
    /// Null until the first Update, so that one differs from any state and sets up the timer.
    /// </summary>
    [Inject] readonly ArenaUnavailableViewModel emptyState = null!;
    (bool IsRunning, bool IsOver, bool IsSilent)? shown;

    public required TextTimerVisuals timer { get; init; }
    public required SceneObject connectingIndicator { get; init; }

    /// <summary>
    /// The sources are tried in order: the running cycle, the next known event, then the end of the
    /// pause in the player's data. The last is a difference of timestamps cut off at 0 and divided
    /// by 1000, so 90000 gives 90. With no source, 0 counts as over.
    /// </summary>
    long SecondsLeft => mode.Stats.IsCycleInProgress ? mode.Stats.SecondsRemaining
        : mode.Manager.SessionInitModel?.GetRelevantEvent(clock.Now) is { } next ? next.StartDate.toTimestamp().LocalSecondsUntilTimestamp(clock)
        : players.LocalPlayer?.data.ruzOriProgressData is { } progress ? Math.Max(0, progress.downTimeEndTimestamp - clock.Now.toTimestamp()) / 1000
        : 0;

    public static CycleTimer Build(ISceneElement parent)
    {
        var chip = parent.Chip("clock", "", out _, out var label);
        return chip.Object.Add(new CycleTimer
        {
            timer = chip.Object.Add(new TextTimerVisuals { displayText = label, shouldShorten = true, timeUnitCount = 2 }),
            connectingIndicator = chip.Spinner(34).Object,
        });
    }

    public void Update()
    {
        var (isRunning, isOver) = (mode.Stats.IsCycleInProgress, SecondsLeft <= 0);
        var isSilent = isOver && emptyState.IsSilent;
        if (shown == (isRunning, isOver, isSilent)) return;
        shown = (isRunning, isOver, isSilent);
        // At zero, either the indicator or the text about the missing connection is shown,
        // depending on `isSilent`.
        connectingIndicator.SetActive(isOver && !isSilent);
        timer.ZeroText = isSilent ? "General.NoConnection".Translate() : "";
        // The doubled braces leave a literal {time} in the format, for the timer to fill in.
        timer.SetRefreshMethod(() => SecondsLeft, format: $"{(isRunning ? "General.EndsIn" : "General.StartsIn").Translate()} {{time}}", isStrict: true);
        Object.SizeDelta = new(timer.displayText.Preferred.X + 66, 44);
    }
}
