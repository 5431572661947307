/*
 * Plays a chest's fall, idle shake and opening as states of one animator. Fall shows the closed
 * picture, clears the effects and starts a clip that leads into the looping Waiting state. Open
 * starts the Opening clip, which calls Burst when the lid opens, to change the picture and start
 * the glow and particles. The clips don't undo those effects, so Fall has to be called before the
 * same objects are used for another chest.
 */
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Particles;
using Game.Kit;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Completion.Gifts;

/// Animates a chest: it falls onto its stand, shakes now and then, and opens.
public sealed class ChestOpeningView : Component
{
    /// The time between the click and the opening of the chest's lid, synchronized with the sound.
    public const float LidSeconds = .3f;

    const string Fallback = "chest";

    [Inject] readonly AudioManager audio = null!;

    /// <summary>
    /// Kept from Open until Burst, since the picture changes when the lid opens and not at the
    /// click.
    /// </summary>
    string openIcon = Fallback;

    public required SpriteGraphic chestImage { get; init; }
    public required SceneObject glow { get; init; }
    public required Emitter burst { get; init; }
    public required Animator animator { get; init; }

    public void Fall(string? icon)
    {
        chestImage.ShowIcon(icon ?? Fallback);
        glow.SetActive(false);
        burst.Stop(clears: true);
        // While the component is off, only the picture and effects are set.
        if (IsOn) animator.Play("Falling");
    }

    public void Open(string? icon)
    {
        openIcon = icon ?? Fallback;
        animator.Play("Opening");
    }

    protected override void OnCreate()
    {
        var chest = chestImage.Object;
        // Falling and Opening also start with a Turn of 0, so that a tilt left by an interrupted
        // Waiting clip doesn't remain. The sounds are calls within the clips, which keeps them at
        // the landing and the rattle if the playback is restarted.
        animator
            .State("Falling", new Clip(.6f)
                .Track(y => chest.Position = new(0, y), new Curve((0, 900), (.1f, 720), (.2f, 400), (.28f, 0)) { IsStraight = true })
                .Track(Squash, (0, 1.1f), (.27f, 1.1f), (.34f, .8f), (.46f, 1.06f), (.6f, 1))
                .Track(Turn, (0, 0))
                .Call(.28f, audio.PlayChestAppearSfx), then: "Waiting")
            .State("Waiting", new Clip(2.6f)
                .Track(Squash, (0, 1), (.5f, 1.035f), (1, 1), (1.5f, 1.035f), (2, 1))
                .Track(Turn, (2, 0), (2.08f, 5), (2.18f, -5), (2.28f, 4), (2.38f, -3), (2.5f, 0))
                .Call(2.02f, audio.PlayChestRattleSfx), then: "Waiting")
            .State("Opening", new Clip(.8f)
                .Track(y => chest.Position = new(0, y), (LidSeconds, 0), (.45f, 36), (.62f, 0))
                .Track(Squash, (0, 1), (LidSeconds - .04f, .78f), (.42f, 1.16f), (.62f, .96f), (.8f, 1))
                .Track(Turn, (0, 0), (.07f, 4), (.14f, -4), (.21f, 4), (LidSeconds, 0))
                .Call(LidSeconds, Burst));

        // Makes the chest wider as it gets lower, as if it kept its volume: a height of .8 gives a
        // width of 1 + .2 * .6 = 1.12, and a height of 1.1 gives .94.
        void Squash(float height) => chest.Scale = new(1 + (1 - height) * .6f, height);
        void Turn(float angle) => chest.Rotation = angle;
    }

    void Burst()
    {
        chestImage.ShowIcon(openIcon);
        glow.SetActive(true);
        burst.Play();
    }
}
