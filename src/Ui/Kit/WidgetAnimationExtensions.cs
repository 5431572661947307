using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Kit;

/// How things of the kit move, also while the game's time stands still. Each begins anew whenever its object appears.
public static class WidgetAnimationExtensions
{
    const float SlideSeconds = .5f, PopSeconds = .26f;

    extension<T>(T item) where T : ISceneElement
    {
        /// Springs up.
        public T Pops()
        {
            var target = item.Object;
            return item.ComesIn(new Clip(PopSeconds).Track(size => target.Scale = new(size), (0, .86f), (.16f, 1.03f), (PopSeconds, 1)));
        }

        /// Grows a little as it rises into its place.
        public T Rises()
        {
            const float Seconds = .22f;
            var (target, place) = (item.Object, item.Object.Position);
            return item.Plays(new Clip(Seconds).Track(y => target.Position = place + new Vector2(0, y), (0, -24), (Seconds, 0))
                .Track(size => target.Scale = new(size), (0, .9f), (Seconds, 1)));
        }

        /// Comes to the fore where another one has been.
        public T TakesTurn()
        {
            const float Seconds = .16f;
            var (target, group) = (item.Object, item.Group);
            return item.Plays(new Clip(Seconds).Track(alpha => group.Alpha = alpha, (0, .4f), (Seconds, 1))
                .Track(size => target.Scale = new(size), (0, .96f), (Seconds, 1)));
        }

        /// Lies there at once, but can be pressed only when what springs up on it stands.
        public T AwaitsPop() => item.ComesIn(new Clip(PopSeconds));

        /// Comes up into its place and into sight.
        public T SlidesIn(float distance = 100)
        {
            var (target, group, place) = (item.Object, item.Group, item.Object.Position);
            return item.Plays(new Clip(SlideSeconds)
                .Track(y => target.Position = place + new Vector2(0, y), (0, -distance), (SlideSeconds * .7f, distance * .1f), (SlideSeconds, 0))
                .Track(alpha => group.Alpha = alpha, (0, 0), (SlideSeconds * .6f, 1)));
        }

        /// Goes up and down without end, so high: look here. Whoever moves it meanwhile takes it along.
        public T Bobs(float height, float seconds) => item.Swings(new(0, height), seconds);

        public T Swings(Vector2 way, float seconds)
        {
            var (target, last) = (item.Object, Vector2.Zero);
            return item.Cycles(share =>
            {
                target.Position += way * share - last;
                last = way * share;
            }, seconds, times: 0, (0, 0), (seconds / 2, 1), (seconds, 0));
        }

        /// Grows and shrinks, then pauses in its own size. So many times, or 0: without end.
        public T Pulses(float least = .9f, float most = 1.1f, float seconds = 2, float pause = 1, int times = 0)
        {
            var target = item.Object;
            return item.Cycles(size => target.Scale = new(size), seconds + pause, times, (0, 1), (seconds / 4, most), (seconds * 3 / 4, least), (seconds, 1));
        }

        /// Turns round and round with the clock, or against it where the seconds are below 0.
        public T Spins(float seconds)
        {
            var (target, length) = (item.Object, Math.Abs(seconds));
            var turn = new Curve((0, 0), (length, seconds > 0 ? -360 : 360)) { IsStraight = true };
            return item.Plays(new Clip(length).Track(angle => target.Rotation = angle, turn), then: "Motion");
        }

        /// Shakes itself twice, then pauses: something is up with it.
        public T Wiggles(float angle = 30, float seconds = .8f, float pause = 1)
        {
            var target = item.Object;
            return item.Cycles(turn => target.Rotation = turn, seconds + pause, times: 0,
                (0, 0), (seconds / 8, angle), (seconds * 3 / 8, -angle), (seconds * 5 / 8, angle), (seconds * 7 / 8, -angle), (seconds, 0));
        }

        /// Rocks a little as long as it is seen.
        public T Tilts(float angle = 2)
        {
            var target = item.Object;
            return item.Cycles(turn => target.Rotation = turn, seconds: .4f, times: 0, (0, angle), (.1f, -angle), (.2f, -angle), (.3f, angle), (.4f, angle));
        }

        /// Is seen for a while, fades and is gone until it is shown again.
        public T FadesAway(float wait = 2, float seconds = 1)
        {
            var (target, group) = (item.Object, item.Group);
            return item.Plays(new Clip(wait + seconds)
                .Track(alpha => group.Alpha = alpha, (wait, 1), (wait + seconds, 0))
                .Call(wait + seconds, () => target.SetActive(false)));
        }

        /// Presses nothing meanwhile: the second click of a double one was meant for what called it forth.
        T ComesIn(Clip clip)
        {
            var group = item.Group;
            return item.Plays(clip.Call(0, () => group.Interactable = false).Call(clip.Length, () => group.Interactable = true));
        }

        Group Group => item.Object.Get<Group>() ?? item.Object.Add(new Group());

        T Cycles(Action<float> write, float seconds, int times, params (float Time, float Value)[] keys)
        {
            var turns = Math.Max(times, 1);
            var all = Enumerable.Range(0, turns).SelectMany(turn => keys.Select(key => (turn * seconds + key.Time, key.Value)));
            return item.Plays(new Clip(turns * seconds).Track(write, [.. all]), then: times == 0 ? "Motion" : null);
        }

        T Plays(Clip clip, string? then = null)
        {
            item.Object.Add(new Animator { IsUnscaled = true }).State("Motion", clip, then: then);
            return item;
        }
    }
}
