/*
 * Shows an artifact beside an anvil and plays hammer blows on it. Build creates the scene, and
 * OnCreate defines the hammer's two animation states. Strike only starts the swing; the sparks,
 * the sound and the jolt of the artifact follow from PlayImpact, which the animation calls when
 * the hammer lands.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Particles;
using Game.Artifacts.Pieces;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Sounds;
using Game.Widgets.Audio;
using Game.Widgets.Flights;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Artifacts.Smithy;

/// An artifact on an anvil. The hammer produces sparks.
public sealed class AnvilView : Component
{
    public const float Height = 268;
    const string Rest = "Rest", Blow = "Blow";

    /// <summary>
    /// Each blow throws 16 sparks, which shrink to nothing during their life.
    /// </summary>
    static readonly ParticleEmitterConfig sparks = new()
    {
        Burst = 16,
        Life = new(.35f, .7f),
        Speed = new(160, 420),
        Size = new(.4f, 1),
        Spin = new(-300, 300),
        Growth = new((0, 1), (1, 0)),
    };

    /// <summary>
    /// Optional: without an audio manager, the blow is silent.
    /// </summary>
    [Inject] readonly AudioManager? audio = null;
    bool isGreat;

    public required ArtifactDisplayWithBottomTextView piece { get; init; }
    public required Animator hammer { get; init; }
    public required SceneObject hammerHead { get; init; }
    public required Emitter sparkles { get; init; }

    public static AnvilView Build(ISceneElement parent, float width)
    {
        var scene = parent.Scenery("forge").Center(width, Height);
        scene.Paint(new Glow(0xFFB04A, .55f)).Center(420, 420, y: -10);
        scene.Icon("anvil", 170).Bottom(y: -6);
        var piece = ArtifactDisplayWithBottomTextView.Build(scene, size: 112, textWidth: 190, isOnDark: true).Center(x: 100, y: 58);
        var hammer = scene.Icon("hammer", 120).Center(x: -126, y: 74);
        return scene.Object.Add(new AnvilView
        {
            piece = piece,
            hammerHead = hammer.Object,
            hammer = hammer.Object.Add(new Animator { IsUnscaled = true }),
            sparkles = scene.Child("Sparks").Center(0, 0, y: 20).Add(
                new Emitter(sparks) { Picture = new IconPicture("star"), PictureSize = new(30), IsUnscaled = true, PlaysOnEnable = false }),
        });
    }

    /// Plays a blow of the hammer on the artifact that is being upgraded, with a stronger effect if the upgrade improves an additional stat or jumps several
    /// levels. Can be called again before the previous blow has ended.
    public void Strike(bool isGreatOne)
    {
        // Kept in a field because the impact comes later in the clip. If another blow starts
        // before that, the newer strength counts.
        isGreat = isGreatOne;
        hammer.Play(Blow);
    }

    protected override void OnCreate()
    {
        // The hammer rests at 20 degrees, is raised to 48, comes down to -42 at .14 and returns to
        // 20, where Rest holds it. The impact is called at .13, just before the lowest point, so
        // change both times together.
        hammer.State(Rest, new Clip(.01f).Track(Turn, (0, 20)))
            .State(Blow, new Clip(.34f).Track(Turn, (0, 20), (.07f, 48), (.14f, -42), (.34f, 20)).Call(.13f, PlayImpact), then: Rest);
    }

    void Turn(float angle) => hammerHead.Rotation = angle;

    void PlayImpact()
    {
        sparkles.Play();
        audio?.PlayRawClip(isGreat ? Effects.GreatHammerBlow : Effects.HammerBlow);
        ImpactScaleTween.Of(piece.artifactDisplayView.Object).Hit(isGreat ? 1.3f : 1.12f).Forget();
    }
}
