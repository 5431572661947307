/*
 * Checks when subscriptions begin, end and refuse to begin, first through a component on a signal
 * bus and then on a bare SubscriptionSet. The Ear component notes what it hears while alive and
 * while enabled. The other tests pass a start and an end callback to To and compare the letters
 * these leave behind, so both the order and the number of calls count.
 */
using Engine;
using Engine.Building;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Infrastructure;

public class SubscriptionSetTests
{
    [Fact]
    public void Listening_ends_with_its_owner()
    {
        var (services, signals, loop) = (new Container("Project"), new ProjectSignalBus(), new FrameLoop());
        IProjectContextSignalBus bus = signals;
        services.BindInstance(bus);
        var scene = new Scene("Scene", loop) { Services = services };
        scene.Run();
        // Its lifelong listener is registered on creation and the other on enabling, so "alive 1"
        // comes before "on 1". Signal 2 arrives while the ear is disabled and reaches only the
        // first.
        var ear = scene.Root.Child("Ear").Add(new Ear());
        bus.Fire(1);
        ear.Enabled = false;
        bus.Fire(2);
        ear.Enabled = true;
        bus.Fire(3);
        Assert.Equal("alive 1, on 1, alive 2, alive 3, on 3", string.Join(", ", ear.Heard));

        ear.Object.Destroy();
        // The listeners are counted after the loop has made a step following Destroy.
        loop.Step(.02f);
        Assert.Equal(0, signals.ListenerCount);
    }

    [Fact]
    public void What_was_ended_sooner_is_not_ended_again()
    {
        var (subscriptionSet, ends) = (new SubscriptionSet(), "");
        var first = subscriptionSet.To(() => { }, () => ends += "a");
        subscriptionSet.To(() => { }, () => ends += "b");
        first.Dispose();
        subscriptionSet.Dispose();
        // A second Dispose must stay silent, or the text would end in another "a".
        first.Dispose();
        Assert.Equal("ab", ends);
    }

    [Fact]
    public void Whoever_has_ended_for_good_doesnt_begin_again_when_an_answer_comes_late()
    {
        var (subscriptionSet, heard) = (new SubscriptionSet(), "");
        subscriptionSet.To(() => heard += "a", () => heard += "A");
        subscriptionSet.Dispose();
        subscriptionSet.To(() => heard += "b", () => heard += "B");
        // Dispose ends what is there but leaves the set usable, so "b" still begins. After End the
        // set is closed, so "c" neither begins nor ends, and disposing what To returned does no
        // harm.
        subscriptionSet.End();
        subscriptionSet.To(() => heard += "c", () => heard += "C").Dispose();
        Assert.Equal("aAbB", heard);
    }

    sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        protected override void OnCreate() => Listen<int>(number => Heard.Add($"alive {number}"));
        protected override void OnEnable() => ListenWhileOn<int>(number => Heard.Add($"on {number}"));
    }
}
