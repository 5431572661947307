using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Widgets.Timers;

public static class TimerElements
{
    /// The remaining time with the longest text. Countdown labels are made wide enough for it.
    const long Widest = 22 * TimeFormatter.SECONDS_IN_DAY + 22 * TimeFormatter.SECONDS_IN_HOUR;

    extension(ISceneElement parent)
    {
        /// Adds a countdown with a clock icon. Set the remaining time with SetRefreshMethod.
        public TextTimerVisuals Countdown()
        {
            var chip = parent.Chip("clock", WidestText, out _, out var label);
            return chip.Object.Add(TimerOf(label));
        }

        /// A countdown in digits, for times of less than a day.
        public TextTimerVisuals DigitalCountdown()
        {
            var chip = parent.Chip("clock", "00:00:00", out _, out var label);
            return chip.Object.Add(new TextTimerVisuals { displayText = label, digitalClockFormat = true });
        }

        /// A timer on the lower edge of a round button.
        public TextTimerVisuals PlateTimer()
        {
            var plate = parent.Plate("00d 00h", out var label).Move(y: -44);
            return plate.Object.Add(TimerOf(label.AutoSize(12).Fill(sides: 8, ends: 0)));
        }

        /// A countdown whose width depends on its text. `text` contains the placeholder {time}.
        public SpriteGraphic TimeChip(Func<long> seconds, string text, Action? onEnd = null,
            bool isStrict = false, Func<long, string?>? toCustomText = null, string icon = "clock")
        {
            var chip = parent.Chip(icon, "", out _, out var label);
            chip.Object.Add(TimerOf(label)).SetRefreshMethod(seconds, onTimerFinished: onEnd, format: text, isStrict: isStrict, toCustomText: toCustomText);
            return chip.Center(label.Preferred.X + 66, 44);
        }

        public TextTimerVisuals Countdown(TimeSpan left)
        {
            var (timer, end) = (parent.Countdown(), GameClock.Current.Now + left);
            timer.SetRefreshMethod(() => (long)Math.Ceiling((end - GameClock.Current.Now).TotalSeconds));
            return timer;
        }

        /// A countdown with a text before the time.
        public TextTimer TextTimer(string text)
        {
            var chip = parent.Chip("clock", "", out _, out var words);
            var time = chip.Text(WidestText, words.Style).Aligned(Align.Start);
            time.Right(time.Preferred.X, 44, x: -18);
            var timer = chip.Object.Add(new TextTimer
            {
                LeftLabel = words,
                TextTimerVisuals = chip.Object.Add(TimerOf(time)),
                RoomForTime = time.Preferred.X + 74,
            });
            timer.LeftText = text.TranslateIfKey();
            return timer;
        }

        /// A chip with a clock icon and the remaining time, which can be paused.
        public TimerVisuals Timer(TimerVisuals.TextFormatting formatting = TimerVisuals.TextFormatting.Seconds)
        {
            var chip = parent.Chip("clock", WidestText, out var icon, out var label);
            return chip.Object.Add(new TimerVisuals { timerIcon = icon, timeLabel = label, formatting = formatting });
        }
    }

    /// Shows in this label how long ago something happened. The time is set with the returned component. `text` is the key of a text with the placeholder
    /// {time}; without it, only the time is shown.
    public static TimeAgoLabel ShowTimeAgo(this Label label, string? text = null) => label.Object.Add(new TimeAgoLabel { label = label, Words = text });

    static string WidestText => TimeFormatter.FormatTimer(Widest, shorten: true, 2)!;

    static TextTimerVisuals TimerOf(Label label) => new() { displayText = label, shouldShorten = true, timeUnitCount = 2 };
}
