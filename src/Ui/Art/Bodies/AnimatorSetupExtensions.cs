/*
 * Builds the animator of a character's figure: the actor's name selects a Body, whose motions and
 * a few shared ones become named states, and the animator's parameters are then wired to these
 * states. Loops lead back to themselves, while strokes call the key-frame callback at their impact
 * and then lead to Idle, or to Lie after a death. Both kinds pass through Clip, which turns a
 * motion and its length into a clip. States and transitions are joined only by their names, so a
 * state must be renamed in both places.
 */
using Engine.Animation;

namespace Game.Art.Bodies;

/// Adds the animations to a character's figure. All figures are controlled by the same animator parameters, such as isMoving and attackOnce.
public static class AnimatorSetupExtensions
{
    /// The tag of the animation states in which a figure performs no action, such as an attack.
    const string Idle = nameof(Idle);

    static readonly LoopedMotion freeze = new((_, _) => { }, 1), reel = new(FigureMotions.Reel, 1.2f), sleep = new(FigureMotions.Sleep, 3.6f),
        cheer = new(FigureMotions.Cheer, .9f);
    /// <summary>
    /// Joy plays the motion of the cheer loop for 1.8 seconds, twice the loop's .9, and reports its
    /// key frame halfway.
    /// </summary>
    static readonly Stroke hurt = new(FigureMotions.Hit, .7f, .1f), guard = new(FigureMotions.Guard, .6f, .1f),
        rise = new(FigureMotions.Rise, .7f, .6f), joy = new(FigureMotions.Cheer, 1.8f, .9f);

    extension(Actor actor)
    {
        /// Adds an animator to the figure. The callback is called at the key frame: when an attack hits, or when the figure is hit.
        public Animator Animated(Action? onKeyFrame = null)
        {
            var body = Body.Of(actor.Name);
            var animator = actor.Object.Add(new Animator { KeepsState = true });
            actor.Add(animator, Idle, body.Idle, Idle);
            actor.Add(animator, "Rest", body.Idle, Idle);
            actor.Add(animator, "Freeze", freeze, Idle);
            actor.Add(animator, "Reel", reel, Idle);
            actor.Add(animator, "Sleep", sleep, Idle);
            // The body's own strike is handed to the work motion and loops at the strike's length.
            // No callback is passed, so working reports no hits.
            actor.Add(animator, "Work", new((pose, time) => FigureMotions.Work(body.Strike.Motion, pose, time), body.Strike.Length));
            actor.Add(animator, "Cheer", cheer);
            actor.Add(animator, "Walk", body.Walk);
            actor.Add(animator, "Fly", body.Fly);
            actor.Add(animator, "Strike", body.Strike, onKeyFrame);
            actor.Add(animator, "Shoot", body.Shoot, onKeyFrame);
            actor.Add(animator, "Cast", body.Cast, onKeyFrame);
            actor.Add(animator, "Hurt", hurt, onKeyFrame);
            actor.Add(animator, "Guard", guard, onKeyFrame);
            actor.Add(animator, "Joy", joy, onKeyFrame);
            actor.Add(animator, "Rise", rise, onKeyFrame);
            actor.Add(animator, "Die", body.Fall, onKeyFrame, then: "Lie");
            // Ignores the time and poses the figure as at the end of its fall, for example at .9
            // seconds of the human death, so that it stays down after Die. The random start that
            // comes with the Idle tag has no effect here.
            actor.Add(animator, "Lie", new((pose, _) => body.Fall.Motion(pose, body.Fall.Length), 1), Idle);
            return animator.AddStateTransitions();
        }

        /// Figures that perform no action begin at different moments, so that several in a row don't breathe in sync.
        void Add(Animator animator, string state, LoopedMotion loopedMotion, string tag = "")
        {
            // The offset is drawn once, when the state is added, and stays the same in later
            // rounds. With a length of 1.8 and a draw of .5, the clip runs from .9 to 2.7, so the
            // motion must repeat at its length to avoid a jump.
            var from = tag == Idle ? Random.Shared.NextSingle() * loopedMotion.Length : 0;
            animator.State(state, actor.Clip(loopedMotion.Motion, loopedMotion.Length, from), tag, then: state);
        }

        // The callback is wrapped, so that a null one does nothing at the impact.
        void Add(Animator animator, string state, Stroke stroke, Action? onKeyFrame, string then = Idle)
            => animator.State(state, actor.Clip(stroke.Motion, stroke.Length).Call(stroke.Impact, () => onKeyFrame?.Invoke()), then: then);

        // The straight curve from (0, 0) to (length, length) hands the track the elapsed seconds
        // themselves, without easing.
        Clip Clip(Action<Pose, double> motion, float length, float from = 0)
            => new Clip(length).Track(time => actor.Hold(motion, from + time), new Curve((0, 0), (length, length)) { IsStraight = true });
    }

    /// <summary>
    /// isFlyer falls back to Walk, unlike the other conditions, which fall back to Idle. Some
    /// parameters share a state, such as isMining and isTraining with Work, so a change to that
    /// state shows in both.
    /// </summary>
    static Animator AddStateTransitions(this Animator animator)
    {
        animator
            .While("isFrozen", "Freeze", fallback: Idle)
            .While("isStunned", "Reel", fallback: Idle)
            .While("isSleeping", "Sleep", fallback: Idle)
            .While("isMoving", "Walk", fallback: Idle)
            .While("isFlyer", "Fly", fallback: "Walk")
            .While("isMining", "Work", fallback: Idle)
            .While("isTraining", "Work", fallback: Idle)
            .While("isCelebrating", "Cheer", fallback: Idle)
            .While("idleVariant", "Rest", fallback: Idle)
            .On("attackOnce", "attackType", "Strike", "Shoot", "Cast", "Cast", "Cast")
            .On("takeDamageOnce", "takeDamageType", "Hurt", "Hurt", "Guard")
            .On("dieOnce", "Die")
            .On("respawnOnce", "Rise")
            .On("riseFromDeathOnce", "Rise")
            .On("prepareOnce", "Cast");
        foreach (var trigger in (string[])
            ["evolveOnce", "victoryOnce", "celebrateOnce", "levelUpOnce", "sacrificeLevelUpOnce",
                "sayHiOnce", "chargeCelebrate", "Celebrate_Sacrifice", "gachaRevealOnce"])
            animator.On(trigger, "Joy");
        return animator;
    }
}
