/*
 * Animates a builder who walks in turn to fixed points around a construction site and strikes with
 * dust and sound. Build creates the component with its points, and OnStart fetches the hero from a
 * pool asynchronously. Until he has arrived, Update does nothing. StandAt sets position, direction
 * and dust together, so each move should go through it. OnDestroy returns the hero to the pool.
 */
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Building;
using Engine.Particles;
using Game.Avatars;
using Game.Screens;
using Game.Sounds;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Empire.Buildings;

/// The builder Hobb working on a construction site. His hammer can be heard nearby.
public sealed class EmpireWorkerView : Component, IUpdate
{
    const string HERO_POOL_TAG = "EmpireWorkerView";
    /// <summary>
    /// 3.6 seconds at a point with a blow every .9 seconds gives about four blows before he moves
    /// on.
    /// </summary>
    const float Size = .6f, SecondsPerNode = 3.6f, SecondsPerBlow = .9f, AudibleDistance = 520;

    static readonly ParticleEmitterConfig dust = new()
    {
        Burst = 4,
        Life = new(.35f, .55f),
        Speed = new(30, 70),
        Direction = new(20, 160),
        Growth = new((0, .6f), (1, 1.2f)),
        Opacity = new((0, .9f), (1, 0)),
    };

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    /// <summary>
    /// Null while the hero is loading, and for good if the pool supplies none.
    /// </summary>
    AvatarAnimationParams? spawnedHero;
    int currentNodeIndex;
    float secondsAtNode, sinceBlow;

    /// The positions around a construction site at which the builder works, one after another. He always faces the site.
    public required IReadOnlyList<Vector2> workerNodes { get; init; }
    public required Emitter dustTransform { get; init; }
    public required AudioSource sound { get; init; }

    /// <summary>
    /// `reach` is half the width of the scaffold. With 100, the points lie at x -108, 45, 108 and
    /// -40, so he alternates between standing beside the site and in front of it.
    /// </summary>
    internal static void Build(SceneObject site, float reach)
    {
        var worker = site.Child("Worker").Bottom(0, 0);
        worker.Add(new EmpireWorkerView
        {
            workerNodes = [new(-reach - 8, -8), new(reach * .45f, -16), new(reach + 8, -6), new(-reach * .4f, -16)],
            dustTransform = worker.Child("Dust").Add(new Emitter(dust)
            {
                Picture = new SmokePuffPicture(0xF4DCAE),
                PictureSize = new(14),
                PlaysOnEnable = false
            }),
            sound = worker.Add(new AudioSource()),
        });
    }

    public void Update()
    {
        // Both timers stand still behind a full screen, so he continues where he left off and no
        // blows are heard meanwhile.
        if (spawnedHero == null || stack.HasNonTransientFullScreenInStack) return;
        if ((secondsAtNode += Loop.Delta) >= SecondsPerNode) StandAt(currentNodeIndex + 1);
        if ((sinceBlow += Loop.Delta) < SecondsPerBlow) return;
        sinceBlow = 0;
        dustTransform.Play();

        // The sound depends on the distance from the centre of the screen, which is the origin, and on the map's zoom.
        var nearness = (1 - this.WorldPosition.Length() / AudibleDistance) * Object.World.M11 / 2;
        // At zoom 1, a distance of 260 gives (1 - .5) * 1 / 2 = .25. From 520 on, the result is 0
        // or less and the blow is silent, though its dust has already been played.
        if (nearness <= 0) return;
        sound.Volume = Math.Min(1, nearness);
        sound.PlayOnce(Effects.Knock);
    }

    protected override void OnEnable() => StandAt(0);

    protected override async void OnStart()
    {
        var hero = await heroesMemoryPool.SpawnHero(
            new(GameConsts.Empire.BUILDER_CHARACTER_BASE_ID, Object) { scale = Size, setupMaskInteractions = true }, HERO_POOL_TAG);
        // Without a hero the site simply stays without a worker, since Update checks for null.
        if (hero == null) return;
        spawnedHero = hero;
        // OnEnable called this before the hero existed, so his animation and direction still have
        // to be set.
        StandAt(0);
    }

    protected override void OnDestroy()
    {
        if (spawnedHero != null) heroesMemoryPool.Despawn(spawnedHero);
    }

    /// <summary>
    /// The remainder leads from the last point back to the first: with four points, 4 becomes 0.
    /// </summary>
    void StandAt(int node)
    {
        (currentNodeIndex, secondsAtNode) = (node % workerNodes.Count, 0);
        Object.Position = workerNodes[currentNodeIndex];
        // Points left of the centre have a negative x, and from there the site is to the right.
        // The dust goes to the side he faces, so at x 108 it appears at -34.
        var looksRight = Object.Position.X < 0;
        dustTransform.Object.Position = new(looksRight ? 34 : -34, 10);
        spawnedHero?.Animations.MiningAnimation(true);
        spawnedHero?.Animations.LookRight(looksRight);
    }
}
