/*
 * Turns a number of seconds into text in a stack buffer and passes the label only the part that
 * was written. Each method joins one of TimeFormatter's buffer methods to a label and, as a static
 * extension, is called on TimeFormatter itself.
 */
using Engine.Typography;
using Infrastructure.Localization;

namespace Game.Widgets.Timers;

/// Writes formatted times to a label without allocating, so that it can be done in every frame.
public static class TimeFormatterLabelExtensions
{
    extension(TimeFormatter)
    {
        public static void FormatTimerTo(Label target, long seconds, bool shorten, int requestedTimeUnitsCount = 3, bool forceUnitCount = true)
        {
            Span<char> text = stackalloc char[TimeFormatter.MaxTimerLength];
            // The formatter returns how many characters it wrote, and the range cuts off the
            // unused rest of the buffer, which would otherwise end up in the label.
            target.SetText(text[..TimeFormatter.FormatTimerToBuffer(text, seconds, shorten, requestedTimeUnitsCount, forceUnitCount)]);
        }

        public static void DigitalClockFormatterTo(Label target, long seconds)
        {
            Span<char> text = stackalloc char[TimeFormatter.MaxTimerLength];
            target.SetText(text[..TimeFormatter.DigitalClockFormatterToBuffer(text, seconds)]);
        }

        public static void DigitalClockFormatterWithDaysTo(Label target, long seconds)
        {
            Span<char> text = stackalloc char[TimeFormatter.MaxTimerLength];
            target.SetText(text[..TimeFormatter.DigitalClockFormatterWithDaysToBuffer(text, seconds)]);
        }
    }
}
