/*
 * Checks how SceneSignalBus passes signals on to its listeners. Most tests subscribe actions that
 * write to heard, fire a Bell and compare the order of entries. Failures and signals without
 * listeners are read from Reports, which has to exist before the bus is used.
 */
using Infrastructure.Signals;
using Xunit;

namespace Tests.Infrastructure;

public class SignalBusTests
{
    readonly ISignalBus bus = new SceneSignalBus();
    readonly List<string> heard = [];

    record struct Bell(int Strokes);

    [Fact]
    public void Each_hears_it_in_order_as_often_as_subscribed()
    {
        Action<Bell> first = _ => heard.Add("first"), second = _ => heard.Add("second");
        bus.Subscribe(first);
        bus.Subscribe(second);
        bus.Subscribe(first);
        bus.Fire(new Bell(1));
        Assert.Equal(["first", "second", "first"], heard);

        heard.Clear();
        // Takes away one subscription, the earliest: first, second, first becomes second, first.
        bus.TryUnsubscribe(first);
        bus.Fire(new Bell(1));
        Assert.Equal(["second", "first"], heard);
    }

    [Fact]
    public void Changes_count_from_the_next_signal_on()
    {
        Action<Bell> gone = _ => heard.Add("gone"), come = _ => heard.Add("come");
        // Changes the listeners while a signal is under way. Bell 2 goes to Change and gone;
        // Change removes both, adds come and fires Bell 1, which only come hears. After that Bell
        // 2 still reaches gone, though not come.
        void Change(Bell bell)
        {
            bus.TryUnsubscribe<Bell>(Change);
            bus.TryUnsubscribe(gone);
            bus.Subscribe(come);
            if (bell.Strokes > 1) bus.Fire(new Bell(bell.Strokes - 1));
        }
        bus.Subscribe<Bell>(Change);
        bus.Subscribe(gone);
        bus.Fire(new Bell(2));
        Assert.Equal(["come", "gone"], heard);
    }

    [Fact]
    public void A_failing_listener_keeps_nobody_from_hearing()
    {
        bus.Subscribe<Bell>(_ => throw new InvalidOperationException("first"));
        bus.Subscribe<Bell>(_ => heard.Add("second"));
        bus.Subscribe<Bell>(_ => throw new InvalidOperationException("third"));
        using var reports = new Reports();
        // The first exception reaches the caller, but only after every listener has had its turn;
        // each failure is reported as well.
        var error = Assert.Throws<InvalidOperationException>(() => bus.TryFire(new Bell(1)));
        Assert.Equal("first", error.Message);
        Assert.Equal(["second"], heard);
        Assert.Equal(["first", "third"], reports.Messages);
    }

    [Fact]
    public void A_signal_into_the_void_is_reported_until_somebody_has_listened()
    {
        using var reports = new Reports();
        Action<Bell> listener = _ => { };
        bus.Fire(new Bell(1));
        // Removing a listener that was never there is reported like firing to nobody, which makes
        // two reports.
        bus.Unsubscribe(listener);
        Assert.Equal(2, reports.All.Count);
        Assert.All(reports.Messages, message => Assert.Contains("'Bell' signal without listeners", message));

        // One subscription, even if ended at once, is enough to keep later signals without
        // listeners from being reported.
        bus.Subscribe(listener);
        bus.Unsubscribe(listener);
        bus.Fire(new Bell(1));
        bus.TryFire(new Bell(1));
        Assert.Equal(2, reports.All.Count);
    }
}
