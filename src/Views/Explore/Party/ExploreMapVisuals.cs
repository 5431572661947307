using System.Numerics;
using Engine;
using Engine.Physics;
using Game.Avatars;
using Game.Characters;
using Game.Explore.Land;
using Infrastructure.Wiring;

namespace Game.Explore.Party;

/// The map of the land that the player explores with his party: its ground, its objects and the heroes.
public sealed class ExploreMapVisuals : Component
{
    const string HERO_POOL_TAG = "ExploreMapVisuals";

    [Inject] readonly ExploreMapObject map = null!;
    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    readonly Dictionary<ICharacter, ExploreHeroController> drawnCharacterObjects = [];
    readonly Dictionary<string, ExploreObjectView> objects = [];

    public required SceneObject objectsContainer { get; init; }
    public required ExplorePlayerController playerController { get; init; }
    public required ColliderRegistry physics { get; init; }

    public ExploreHeroController? GetHeroController(ICharacter? character) => character is null ? null : drawnCharacterObjects.GetValueOrDefault(character);

    /// The characters that stand at objects of the explored land, without the player's party.
    public IEnumerable<(ExploreObject One, ExploreHeroController Person)> People
        => from view in objects.Values where view.Person is { IsAlive: true, IsOn: true } select (view.MapObject, view.Person!);

    /// Makes the heroes transparent who would hide the object at this position. Null for none.
    public void FadeHeroesInFrontOf(Vector2? place)
    {
        var height = 0f;
        foreach (var one in objects.Values)
            if (one.MapObject.Place == place) height = one.Height;
        foreach (var hero in drawnCharacterObjects.Values) hero.IsTranslucent = place is { } goal && hero.Covers(goal, height);
    }

    public ExploreObjectView ViewOf(ExploreObject one) => objects[one.Id];

    /// Loads a hero of the party and places him on the map of the explored land, behind followTarget or, without one, at the player's position. Null if that
    /// was cancelled.
    public async Task<ExploreHeroController?> InstantiatePartyCharacter(ICharacter character,
        ExploreHeroController? followTarget, bool shouldLookRight, CancellationToken cancellation)
    {
        var hero = ExploreHeroController.Create(objectsContainer, character, playerController.Place);
        drawnCharacterObjects[character] = hero;
        hero.Init(playerController, followTarget);
        if (await hero.LoadHero(cancellation, heroesMemoryPool, HERO_POOL_TAG, shouldLookRight)) return hero;
        if (drawnCharacterObjects.GetValueOrDefault(character) == hero) drawnCharacterObjects.Remove(character);
        hero.Object.Destroy();
        return null;
    }

    public void RemoveCharacter(ICharacter character)
    {
        if (!drawnCharacterObjects.Remove(character, out var hero)) return;
        if (hero.Avatar is { } avatar) heroesMemoryPool.Despawn(avatar);
        hero.Object.Destroy();
    }

    public void SetCharacterFollowTarget(ICharacter character, ICharacter? followTarget)
        => GetHeroController(character)?.Init(playerController, GetHeroController(followTarget));

    protected override void OnCreate()
    {
        Scenery.Build(objectsContainer, objectsContainer, map.Zone, physics);
        foreach (var one in map.Objects) objects[one.Id] = ExploreObjectView.Create(objectsContainer, one, physics);
    }

    /// Loads the characters that stand at objects of the explored land.
    public Task LoadPeople() => Task.WhenAll(objects.Values.Select(one => one.LoadPerson(heroesMemoryPool, HERO_POOL_TAG, DestroyToken)));

    protected override void OnDestroy() => heroesMemoryPool.DespawnAllByTag(HERO_POOL_TAG);
}
