/*
 * Decides when heroes appear in the kingdom, who they are and which path they take. Each Update
 * moves the walkers, removes the finished ones, and spawns a new one when the countdown has run
 * out. After opening, a first group appears in quick succession; then longer, random intervals
 * apply. Heroes wait in a queue: the front one walks next and rejoins at the back afterwards.
 * Walkers are pooled, and each counts as a follower of its path until Despawn, which is why
 * removal must go through that method.
 */
using Engine;
using Engine.Building;
using Engine.Particles;
using Game.Battles;
using Game.Characters;
using Game.Empire.Land;
using Game.Players;
using Game.Screens;
using Game.Settings;
using Game.Shell;
using Infrastructure.Device;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Empire.Walkers;

/// Lets the player's heroes walk through the kingdom. The larger the army, the more often they appear. Uses its own random numbers, so that it doesn't affect
/// the game's.
public sealed class EmpireWanderingCharactersManager : Component, IUpdate
{
    const float HERO_MOVE_SPEED = 25, HERO_MOVE_SPEED_RANDOM_RANGE = .2f;
    const float MIN_SPAWN_INTERVAL_SECONDS = 1, MAX_SPAWN_INTERVAL_SECONDS = 8, SPAWN_INTERVAL_MULTIPLIER_MAX = 3, MAX_INITIAL_SPAWN_DELAY_SECONDS = 1;
    const int MIN_INITIAL_SPAWN_COUNT = 5, MAX_INITIAL_SPAWN_COUNT = 10, MIN_ARMY_SIZE_FOR_SPAWN = 4, MAX_ARMY_SIZE_FOR_SPAWN = 100;

    static readonly TemplateInstantiator<EmpireWanderingCharacter> template = new(EmpireWanderingCharacter.Build);

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IEmpireManager empire = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly KingdomMapConfig mapConfig = null!;
    [Inject] readonly Application application = null!;
    readonly List<EmpireWanderingCharacter> walkers = [];
    readonly Stack<EmpireWanderingCharacter> pool = [];
    readonly List<ICharacter> characterQueue = [];
    EmpirePath[]? paths;
    /// <summary>
    /// Null until the first Update after the kingdom is shown, which calls Open. It then counts
    /// down the first group, and 0 means that the regular intervals apply.
    /// </summary>
    int? initialSpawnsRemaining;
    int nextPathIndex;
    float untilNextSpawn;

    public IReadOnlyList<EmpireWanderingCharacter> Walkers => walkers;

    static int MaxCount => PlayerSettings.Walkers.Value;

    /// How many characters the player has, from 0 for few to 1 for many. The more he has, the more often they walk through the kingdom.
    float ArmySize
        => Math.Clamp((players.LocalPlayer!.AllCharacters.Count - MIN_ARMY_SIZE_FOR_SPAWN) / (float)(MAX_ARMY_SIZE_FOR_SPAWN - MIN_ARMY_SIZE_FOR_SPAWN), 0, 1);

    public void Update()
    {
        // Walks and the countdown both stand still meanwhile, and go on from the same state later.
        if (application.IsPaused || stack.HasNonTransientFullScreenInStack || players.LocalPlayer is not { } player) return;
        if (initialSpawnsRemaining == null) Open(player);
        var max = MaxCount;
        // Runs backwards because Despawn removes from this list. Walkers beyond the maximum go
        // too, which happens if the player lowers the setting.
        for (var i = walkers.Count - 1; i >= 0; i--)
        {
            walkers[i].Walk(Loop.Delta);
            if (walkers[i].HasCompleted || i >= max) Despawn(walkers[i], shouldReturnCharacter: true);
        }

        if ((untilNextSpawn -= Loop.Delta) > 0) return;
        // In the regular phase, a failed attempt also waits for the next interval. In the first
        // group, a failure leaves the countdown expired, so the next frame tries again.
        if (initialSpawnsRemaining == 0)
        {
            TrySpawnNextWanderingCharacter();
            untilNextSpawn += NextInterval();
        }
        else if (TrySpawnNextWanderingCharacter())
            untilNextSpawn = --initialSpawnsRemaining == 0 ? NextInterval() : Between(0, MAX_INITIAL_SPAWN_DELAY_SECONDS);
    }

    public bool TrySpawnNextWanderingCharacter()
    {
        // NextPath comes last because it moves on to the next path with each call, which would be
        // wasted if no hero could walk anyway.
        if (walkers.Count >= MaxCount || characterQueue.Count == 0 || NextPath() is not { } path) return false;
        var (hero, walker) = (characterQueue[0], pool.Count > 0 ? pool.Pop() : template.Create(this));
        characterQueue.RemoveAt(0);
        walkers.Add(walker);
        // Reserves a place on the path, which Despawn releases.
        path.Followers++;
        walker.Begin(hero, path, HERO_MOVE_SPEED * Between(1 - HERO_MOVE_SPEED_RANDOM_RANGE, 1 + HERO_MOVE_SPEED_RANDOM_RANGE),
            reverse: ParticleRandom.Next() < .5f).Forget();
        return true;
    }

    /// Lets no new heroes appear on the kingdom's paths while a battle is loading, to not slow that down.
    protected override void OnCreate()
    {
        Listen<LoadSceneRequestedSignal>(load => Enabled &= load.sceneName != IGameSceneManager.BATTLE_SCENE);
        Listen<BattleCompletedSignal>(() => Enabled = true);
    }

    /// Removes the heroes who walk through the kingdom when the kingdom is hidden. New ones appear when it is shown again.
    protected override void OnDisable()
    {
        while (walkers.Count > 0) Despawn(walkers[^1], shouldReturnCharacter: false);
        // The whole army is queued again by Open, so leftovers would put heroes in the queue
        // twice.
        characterQueue.Clear();
        (initialSpawnsRemaining, untilNextSpawn) = (null, 0);
    }

    static float Between(float least, float most) => float.Lerp(least, most, ParticleRandom.Next());

    /// <summary>
    /// Lerps from 8 seconds for a small army to 1 for a large one, then stretches by a factor of 1
    /// to 3. An army size of 0.5 gives 4.5 seconds, so 4.5 to 13.5.
    /// </summary>
    float NextInterval() => float.Lerp(MAX_SPAWN_INTERVAL_SECONDS, MIN_SPAWN_INTERVAL_SECONDS, ArmySize) * Between(1, SPAWN_INTERVAL_MULTIPLIER_MAX);

    /// <summary>
    /// Queues the army in random order. With 28 characters, ArmySize is (28 - 4) / 96 = 0.25, so
    /// the first group has 6.25, rounded to 6 heroes.
    /// </summary>
    void Open(IPlayer player)
    {
        paths ??= LayPaths();
        characterQueue.AddRange(player.AllCharacters.OrderBy(_ => ParticleRandom.Next()));
        initialSpawnsRemaining = (int)MathF.Round(float.Lerp(MIN_INITIAL_SPAWN_COUNT, MAX_INITIAL_SPAWN_COUNT, ArmySize));
        ListenWhileOn(() => player.OnCharacterJoinedPlayer += OnCharacterJoined, () => player.OnCharacterJoinedPlayer -= OnCharacterJoined);
        ListenWhileOn(() => player.OnCharacterRemovedFromPlayer += OnCharacterRemoved, () => player.OnCharacterRemovedFromPlayer -= OnCharacterRemoved);
    }

    /// <summary>
    /// Runs once, since the result is kept when the kingdom is hidden. Both ends of a walk must
    /// have a place on the map. Ends without a structure manager are left out of the check in
    /// HasRoom.
    /// </summary>
    EmpirePath[] LayPaths()
    {
        var roads = new RoadGraph(mapConfig.Roads);
        return [.. mapConfig.Walks.Select(walk => new EmpirePath(
            roads.Between(mapConfig.PlaceOf(walk.From)!.Foot, mapConfig.PlaceOf(walk.To)!.Foot),
            [.. new[] { walk.From, walk.To }.Select(empire.GetOrCreateStructureManager).OfType<IStructureManager>()],
            walk.MaxFollowers))];
    }

    /// <summary>
    /// Takes the paths in turn, starting after the last one tried, so that walkers spread out.
    /// Returns null after one full round without room.
    /// </summary>
    EmpirePath? NextPath()
    {
        for (var tries = 0; tries < paths!.Length; tries++)
        {
            var path = paths[nextPathIndex];
            nextPathIndex = (nextPathIndex + 1) % paths.Length;
            if (path.HasRoom) return path;
        }
        return null;
    }

    void OnCharacterJoined(ICharacter character, bool isQuiet)
    {
        // Looks in both the queue and the walkers, since a walking hero isn't in the queue and
        // would otherwise be added twice.
        if (!character.IsDragon && !characterQueue.Contains(character) && !walkers.Exists(walker => walker.Character == character))
            characterQueue.Add(character);
    }

    void OnCharacterRemoved(ICharacter character)
    {
        characterQueue.Remove(character);
        // He isn't put back into the queue, as he no longer belongs to the player.
        if (walkers.Find(walker => walker.Character == character) is { } leaving) Despawn(leaving, shouldReturnCharacter: false);
    }

    /// <summary>
    /// Reads Character and Path before ResetForPooling, which sets both to null.
    /// </summary>
    void Despawn(EmpireWanderingCharacter walker, bool shouldReturnCharacter)
    {
        if (shouldReturnCharacter) characterQueue.Add(walker.Character!);
        walker.Path!.Followers--;
        walkers.Remove(walker);
        walker.ResetForPooling();
        pool.Push(walker);
    }
}
