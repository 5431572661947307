using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Kit;

/// Animations for user interface elements. They also run while the game time is paused, and start again whenever the object appears.
public static class WidgetAnimationExtensions
{
    const float SlideSeconds = .5f, PopSeconds = .26f;

    extension<T>(T item) where T : ISceneElement
    {
        /// The element appears with a spring effect, and can only be clicked afterwards.
        public T Pops()
        {
            var target = item.Object;
            return item.ComesIn(new Clip(PopSeconds).Track(size => target.Scale = new(size), (0, .86f), (.16f, 1.03f), (PopSeconds, 1)));
        }

        /// The element moves up to its position while growing slightly.
        public T Rises()
        {
            const float Seconds = .22f;
            var (target, place) = (item.Object, item.Object.Position);
            return item.Plays(new Clip(Seconds).Track(y => target.Position = place + new Vector2(0, y), (0, -24), (Seconds, 0))
                .Track(size => target.Scale = new(size), (0, .9f), (Seconds, 1)));
        }

        /// The element fades in. Used for content that replaces other content.
        public T FadesIn()
        {
            const float Seconds = .16f;
            var (target, group) = (item.Object, item.Group);
            return item.Plays(new Clip(Seconds).Track(alpha => group.Alpha = alpha, (0, .4f), (Seconds, 1))
                .Track(size => target.Scale = new(size), (0, .96f), (Seconds, 1)));
        }

        /// The element appears immediately, but can only be clicked when the Pops animation on it has ended.
        public T AwaitsPop() => item.ComesIn(new Clip(PopSeconds));

        /// The element slides up to its position while fading in.
        public T SlidesIn(float distance = 100)
        {
            var (target, group, place) = (item.Object, item.Group, item.Object.Position);
            return item.Plays(new Clip(SlideSeconds)
                .Track(y => target.Position = place + new Vector2(0, y), (0, -distance), (SlideSeconds * .7f, distance * .1f), (SlideSeconds, 0))
                .Track(alpha => group.Alpha = alpha, (0, 0), (SlideSeconds * .6f, 1)));
        }

        /// The element moves up and down continuously, to attract attention. Other code can move it at the same time.
        public T Bobs(float height, float seconds) => item.Swings(new(0, height), seconds);

        public T Swings(Vector2 delta, float seconds)
        {
            var (target, last) = (item.Object, Vector2.Zero);
            return item.Cycles(share =>
            {
                target.Position += delta * share - last;
                last = delta * share;
            }, seconds, times: 0, (0, 0), (seconds / 2, 1), (seconds, 0));
        }

        /// The element grows and shrinks, followed by a pause. With `times` = 0, this is repeated endlessly.
        public T Pulses(float least = .9f, float most = 1.1f, float seconds = 2, float pause = 1, int times = 0)
        {
            var target = item.Object;
            return item.Cycles(size => target.Scale = new(size), seconds + pause, times, (0, 1), (seconds / 4, most), (seconds * 3 / 4, least), (seconds, 1));
        }

        /// The element rotates continuously. The time is that of one rotation; negative values rotate counterclockwise.
        public T Spins(float seconds)
        {
            var (target, length) = (item.Object, Math.Abs(seconds));
            var turn = new Curve((0, 0), (length, seconds > 0 ? -360 : 360)) { IsStraight = true };
            return item.Plays(new Clip(length).Track(angle => target.Rotation = angle, turn), then: "Motion");
        }

        /// The element shakes repeatedly with a pause in between, to attract attention.
        public T Wiggles(float angle = 30, float seconds = .8f, float pause = 1)
        {
            var target = item.Object;
            return item.Cycles(turn => target.Rotation = turn, seconds + pause, times: 0,
                (0, 0), (seconds / 8, angle), (seconds * 3 / 8, -angle), (seconds * 5 / 8, angle), (seconds * 7 / 8, -angle), (seconds, 0));
        }

        /// The element shakes slightly and continuously. `angle` is the largest rotation to each side, in degrees.
        public T Tilts(float angle = 2)
        {
            var target = item.Object;
            return item.Cycles(turn => target.Rotation = turn, seconds: .4f, times: 0, (0, angle), (.1f, -angle), (.2f, -angle), (.3f, angle), (.4f, angle));
        }

        /// The element stays visible for a while, fades out, and is then deactivated until it is shown again.
        public T FadesAway(float wait = 2, float seconds = 1)
        {
            var (target, group) = (item.Object, item.Group);
            return item.Plays(new Clip(wait + seconds)
                .Track(alpha => group.Alpha = alpha, (wait, 1), (wait + seconds, 0))
                .Call(wait + seconds, () => target.SetActive(false)));
        }

        /// Plays an animation with which an element appears. Clicks on it are ignored meanwhile, since the second click of a double click was meant for the
        /// previous screen.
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
