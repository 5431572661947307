using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Widgets.Timers;

/// Times that pass, over a scene.
public static class TimerWidgetExtensions
{
    /// No time needs more room.
    const long Widest = 22 * TimeFormatter.SECONDS_IN_DAY + 22 * TimeFormatter.SECONDS_IN_HOUR;

    extension(ISceneElement at)
    {
        /// What is left is asked of its owner.
        public TextTimerVisuals Countdown()
        {
            var chip = at.Chip("clock", WidestText, out _, out var label);
            return chip.Object.Add(TimerOf(label));
        }

        /// In digits, for what is over within a day.
        public TextTimerVisuals DigitalCountdown()
        {
            var chip = at.Chip("clock", "00:00:00", out _, out var label);
            return chip.Object.Add(new TextTimerVisuals { displayText = label, digitalClockFormat = true });
        }

        /// On the lower edge of a medal.
        public TextTimerVisuals PlateTimer()
        {
            var plate = at.Plate("00d 00h").Move(y: -44);
            return plate.Object.Add(TimerOf(plate.Object.Children[0].Get<Label>()!.AutoSize(12).Fill(sides: 8, ends: 0)));
        }

        /// As wide as what it says, with the time as {time}. The end is reported once.
        public SpriteGraphic TimeChip(Func<long> seconds, string text, Action? onEnd = null,
            bool isStrict = false, Func<long, string?>? toCustomText = null, string icon = "clock")
        {
            var chip = at.Chip(icon, "", out _, out var label);
            chip.Object.Add(TimerOf(label)).SetRefreshMethod(seconds, onTimerFinished: onEnd, format: text, isStrict: isStrict, toCustomText: toCustomText);
            return chip.Center(label.Preferred.X + 66, 44);
        }

        public TextTimerVisuals Countdown(TimeSpan left)
        {
            var (timer, end) = (at.Countdown(), GameClock.Current.Now + left);
            timer.SetRefreshMethod(() => (long)Math.Ceiling((end - GameClock.Current.Now).TotalSeconds));
            return timer;
        }

        /// With a word before the time.
        public TextTimer TextTimer(string text)
        {
            var chip = at.Chip("clock", "", out _, out var words);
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

        /// Can stand still.
        public TimerVisuals Timer(TimerVisuals.TextFormatting formatting = TimerVisuals.TextFormatting.Seconds)
        {
            var chip = at.Chip("clock", WidestText, out var icon, out var label);
            return chip.Object.Add(new TimerVisuals { timerIcon = icon, timeLabel = label, formatting = formatting });
        }
    }

    /// The label tells from now on how long ago something was.
    public static TimeAgoLabel ShowTimeAgo(this Label label, string? words = null) => label.Object.Add(new TimeAgoLabel { label = label, Words = words });

    static string WidestText => TimeFormatter.FormatTimer(Widest, shorten: true, 2)!;

    static TextTimerVisuals TimerOf(Label label) => new() { displayText = label, shouldShorten = true, timeUnitCount = 2 };
}
