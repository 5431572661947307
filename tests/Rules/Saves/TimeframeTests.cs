/*
 * Tests time windows, weekly windows and a set that forgets its entries, at hours counted from one
 * Saturday midnight. The constructor replaces the game's global clock with a fixed one, because
 * the frames read the time without being given a clock, and Dispose puts the former one back.
 */
using Game.Dungeons;
using Game.Saves;
using Infrastructure.Clocks;
using MemoryPack;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Saves;

public sealed class TimeframeTests : IDisposable
{
    /// <summary>
    /// The weekly test needs a real Saturday, since its window runs past midnight into Sunday.
    /// </summary>
    static readonly DateTime saturday = new(2030, 1, 12, 0, 0, 0, DateTimeKind.Local);
    readonly FixedClock clock = new();
    readonly IDisposable scope;

    public TimeframeTests() => scope = GameClock.Replace(clock);

    public void Dispose() => scope.Dispose();

    [Theory]
    [InlineData(9.99, false, false)]
    [InlineData(10, true, false)]
    [InlineData(12, true, false)]
    [InlineData(12.01, false, true)]
    public void Both_ends_belong_to_it(double hour, bool isActive, bool isOver)
    {
        clock.Now = saturday.AddHours(hour);
        var frame = Frame(10, 12);
        Assert.Equal((isActive, isOver), (frame.IsActive, frame.IsOver));
    }

    [Fact]
    public void It_takes_in_what_overlaps_but_not_what_touches()
    {
        var frame = Frame(10, 12);
        // 10 to 12 and 12 to 13 share only an instant, so nothing is joined, although 12 itself
        // counts as active.
        Assert.False(frame.ExpandIfNeeded(Frame(12, 13)));
        Assert.True(frame.ExpandIfNeeded(Frame(11, 13)));
        Assert.Equal((saturday.AddHours(10), saturday.AddHours(13)), (frame.StartTime, frame.EndTime));
    }

    [Fact]
    public void A_stretch_of_the_week_begins_anew_on_sunday()
    {
        var night = new RepeatingTimeframe(saturday.AddHours(22), lengthInMinutes: 240);
        clock.Now = saturday.AddHours(23);
        Assert.True(night.IsActive);
        var next = night.ToTimeframeWithDayOffset(7);
        Assert.Equal((saturday.AddDays(7).AddHours(22), saturday.AddDays(7).AddHours(26)), (next.StartTime, next.EndTime));
        // 25 hours after Saturday midnight is Sunday 1:00. The 240 minutes would last until 2:00,
        // but the repeating window ends with the week, while the dated one above keeps its full
        // length.
        clock.Now = saturday.AddHours(25);
        Assert.False(night.IsActive);
    }

    [Fact]
    public void What_was_forgotten_may_come_again()
    {
        var set = new TTLSet<string>();
        // Entries from before the cut-off, 48 hours back, are forgotten. At 48 the entry from 0 is
        // just on it and still blocks; at 49 it is gone, so the refused attempt has not renewed
        // it.
        Assert.Equal("True False True", string.Join(' ', new[] { 0, 48, 49 }.Select(hour => Add("a", hour))));
        Add("b", 100);
        Assert.Equal(["b"], set.entries.Keys);
        // Pins the bytes of an empty set, so that a change to its serialized layout shows up here.
        Assert.Equal([1, 4, 0, 0, 0, 0], MemoryPackSerializer.Serialize(new TTLSet<string>()));

        bool Add(string item, int hour) => set.TryAdd(item, saturday.AddHours(hour - 48), saturday.AddHours(hour));
    }

    static Timeframe Frame(int from, int to) => new(saturday.AddHours(from), saturday.AddHours(to));
}
