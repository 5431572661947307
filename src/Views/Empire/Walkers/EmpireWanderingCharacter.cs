/*
 * Moves one hero along the nodes of a path, in either direction, and lets him grow out of the
 * first door and shrink into the last. Begin sets up the walk and loads the hero, Walk advances it
 * each frame until HasCompleted is true, and ResetForPooling gives the hero back so that the
 * object can serve another walk. Loading is asynchronous, so Walk does nothing until the hero has
 * arrived. A click starts Greet, which halts the walk until the gesture has ended.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Particles;
using Game.Avatars;
using Game.Characters;
using Game.Empire.Land;
using Game.Kit;
using Infrastructure.Wiring;

namespace Game.Empire.Walkers;

/// A hero who walks from one building to another. If clicked, he stops and waves or cheers.
public sealed class EmpireWanderingCharacter : Component
{
    const string HERO_POOL_TAG = "EmpireWanderingCharacter";
    const float Size = .62f, DoorSeconds = .3f, TurnThreshold = 3;

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    AvatarAnimationParams? spawnedHero;
    Vector2 place;
    /// <summary>
    /// The index is that of the node ahead, not the one last passed. It leaves the array's range at
    /// the end of the walk: above it going forwards, -1 in reverse.
    /// </summary>
    int currentNodeIndex, direction;
    /// <summary>
    /// The outdoors value runs from 0, inside a door, to 1, fully visible, and serves as the
    /// walker's scale.
    /// </summary>
    float moveSpeed, outdoors;
    bool isInteractionInProgress;

    public required Button clickCollider { get; init; }
    public required Canvas sortingGroup { get; init; }

    /// The hero who is walking through the kingdom. Null while waiting for the next walk.
    public ICharacter? Character { get; private set; }
    internal EmpirePath? Path { get; private set; }

    /// True if the hero has reached the end of his walk through the kingdom or couldn't be loaded.
    public bool HasCompleted { get; private set; }

    internal static EmpireWanderingCharacter Build(SceneObject walker)
    {
        walker.TopLeft(0, 0);
        return walker.Add(new EmpireWanderingCharacter
        {
            sortingGroup = walker.Add(new Canvas { Layer = SortingLayer.Characters }),
            clickCollider = walker.Child("Walker").Add(new TouchArea()).Bottom(56, 76).Touchable().WithClickSound(),
        });
    }

    internal async Task Begin(ICharacter character, EmpirePath path, float speed, bool reverse)
    {
        (Character, Path, moveSpeed, HasCompleted, outdoors) = (character, path, speed, false, 0);
        (currentNodeIndex, direction) = reverse ? (path.Nodes.Length - 1, -1) : (0, 1);
        // The hero starts on the node he heads for. The first step thus covers a distance of 0 and
        // only moves the index on.
        place = path.Nodes[currentNodeIndex];
        Object.SetActive(true);
        UpdatePosition();

        // Resets the scale, since the hero is loaded at the current scale of his parent.
        Object.Scale = Vector2.One;
        var hero = await heroesMemoryPool.SpawnHero(new(character.BaseId, Object) { character = character, scale = Size, setupMaskInteractions = true },
            HERO_POOL_TAG);
        // The walker may have been reset or reused during loading. A hero who arrives too late
        // goes straight back to the pool, or he would never be returned.
        if (Character != character || spawnedHero != null)
        {
            if (hero != null) heroesMemoryPool.Despawn(hero);
            return;
        }
        (spawnedHero, HasCompleted) = (hero, hero == null);
        hero?.Animations.SetIsMoving(true);
        UpdatePosition();
    }

    internal void Walk(float seconds)
    {
        if (spawnedHero == null || isInteractionInProgress || HasCompleted) return;
        var nodes = Path!.Nodes;
        // Spends the whole distance of this frame, across several nodes if needed. At speed 25,
        // 0.1 seconds give 2.5: if the next node is 1 away, the hero reaches it and walks the
        // other 1.5 towards the one after.
        for (var remainingDistance = moveSpeed * seconds; remainingDistance > 0 && IsOnPath;)
        {
            var ahead = nodes[currentNodeIndex] - place;
            var distance = ahead.Length();
            // Ignores small sideways steps, so that he doesn't flip back and forth on nearly
            // vertical stretches.
            if (Math.Abs(ahead.X) > TurnThreshold) spawnedHero.Animations.LookRight(ahead.X > 0);
            place += distance > remainingDistance ? ahead * (remainingDistance / distance) : ahead;
            if (distance <= remainingDistance) currentNodeIndex += direction;
            remainingDistance -= distance;
        }
        // Grows on the path and shrinks after its last node. A step of 0.1 seconds changes the
        // value by a third, so a door takes 0.3 seconds.
        outdoors = Math.Clamp(outdoors + (IsOnPath ? seconds : -seconds) / DoorSeconds, 0, 1);
        // Waits until he has shrunk completely, since the walker is removed as soon as this is
        // true.
        HasCompleted = !IsOnPath && outdoors == 0;
        UpdatePosition();
    }

    /// <summary>
    /// Clearing Character also makes a Begin that is still loading recognise its hero as outdated.
    /// </summary>
    internal void ResetForPooling()
    {
        if (spawnedHero != null) heroesMemoryPool.Despawn(spawnedHero);
        (spawnedHero, Character, Path) = (null, null, null);
        Object.SetActive(false);
    }

    protected override void OnCreate() => clickCollider.Clicked += () => _ = Run(Greet);

    protected override void OnDestroy()
    {
        if (spawnedHero != null) heroesMemoryPool.Despawn(spawnedHero);
    }

    bool IsOnPath => currentNodeIndex >= 0 && currentNodeIndex < Path!.Nodes.Length;

    /// <summary>
    /// The path's Y axis points the opposite way to the object's, hence the minus sign. The scale
    /// stays at 0.01 or more, so it is never zero.
    /// </summary>
    void UpdatePosition()
    {
        (Object.Position, Object.Scale) = (new(place.X, -place.Y), new(Math.Max(outdoors, .01f)));
        sortingGroup.Order = KingdomMapPlacementExtensions.SortingOrderAt(place.Y);
    }

    async Task Greet(CancellationToken token)
    {
        if (spawnedHero?.Animations is not { } body || isInteractionInProgress) return;
        // Stops Walk and blocks a second greeting. The finally block clears it even if the wait is
        // cancelled, or the hero would stand still for good.
        isInteractionInProgress = true;
        try
        {
            body.SetIsMoving(false);
            Func<bool>[] gestures = [body.TriggerSayHiOnce, body.TriggerCelebrateOnce, body.TriggerVictoryOnce, body.TriggerLevelUpOnce];
            gestures[(int)(ParticleRandom.Next() * gestures.Length)]();
            await body.WaitForAnimationsToFinish(token);
            // Looks up the hero again, since he may have been despawned during the wait.
            spawnedHero?.Animations.SetIsMoving(true);
        }
        finally { isInteractionInProgress = false; }
    }
}
