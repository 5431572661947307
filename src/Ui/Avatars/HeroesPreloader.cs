/*
 * Fills the avatar pool ahead of time by spawning avatars into a hidden object and returning them
 * once all spawns have ended. PreloadHeroes and PreloadTutorialHeroes start their spawns together
 * through Preload, and DespawnAfter waits for them. The common tag ties the steps together, so
 * DespawnAll also returns avatars from direct calls of SpawnAndDeactivate.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Players;
using Game.Shell;
using Game.Summons;

namespace Game.Avatars;

public sealed class HeroesPreloader(
    Scene gameScene,
    IHeroesMemoryPool heroesMemoryPool,
    ILocalPlayerProvider localPlayerProvider,
    IMostRecentlyUsedPlayerCharactersManager recentCharacters,
    IPlayerSummonManager playerSummonManager,
    ILoadingProgressOverlay loadingProgressOverlay) : IHeroesPreloader
{
    const int HEROES_TO_PRELOAD = 20, LastTutorialLevel = 2;
    const float RESERVE_PROGRESS_FOR_MOST_USED_HEROES = .05f, RESERVE_PROGRESS_FOR_SUMMON_HEROES = .05f;
    static readonly int[] tutorialCharacterIdsToPreload = [256, 13, 23, 18, 14, 25, 7, 24, 132, 66, 195, 62, 22];
    readonly SceneObject waitingRoom = gameScene.Root.Child(nameof(HeroesPreloader)).Hidden();
    bool didPreloadTutorialHeroes;

    public float ReserveProgress => RESERVE_PROGRESS_FOR_MOST_USED_HEROES + RESERVE_PROGRESS_FOR_SUMMON_HEROES;

    public Task PreloadHeroes()
    {
        var player = localPlayerProvider.LocalPlayer!;
        // Union keeps the order and drops duplicates, so the most used characters come first and
        // the player's others only fill up the 20 places.
        var mostUsed = recentCharacters.GetMostUsedCharacters().Union(player.AllCharacters).Take(HEROES_TO_PRELOAD);
        return DespawnAfter(
        [
            .. Preload([.. mostUsed.Select(character => character.BaseId)], RESERVE_PROGRESS_FOR_MOST_USED_HEROES),
            .. Preload(playerSummonManager.GetCharactersToPreallocateIds(), RESERVE_PROGRESS_FOR_SUMMON_HEROES),
            .. player.Level <= LastTutorialLevel ? PreloadTutorialGroup() : [],
        ]);
    }

    public Task PreloadTutorialHeroes() => DespawnAfter([.. PreloadTutorialGroup()]);

    public Task SpawnAndDeactivate(int baseId) => heroesMemoryPool.SpawnHero(new(baseId, waitingRoom), nameof(HeroesPreloader));

    public void DespawnAll() => heroesMemoryPool.DespawnAllByTag(nameof(HeroesPreloader));

    IEnumerable<Task> PreloadTutorialGroup()
    {
        if (didPreloadTutorialHeroes) return [];
        // Set before the spawns start, so that a second call during the first one adds none.
        didPreloadTutorialHeroes = true;
        return Preload(tutorialCharacterIdsToPreload, share: 0);
    }

    IEnumerable<Task> Preload(IReadOnlyCollection<int> baseIds, float share) => baseIds.Select(async baseId =>
    {
        await SpawnAndDeactivate(baseId);
        // Each avatar adds an equal part when it is ready: with 20 ids and a share of .05, that is
        // .0025. The tutorial group has a share of 0 and doesn't move the bar.
        if (loadingProgressOverlay.IsDisplaying()) loadingProgressOverlay.UpdateProgress(loadingProgressOverlay.CurrentProgress + share / baseIds.Count);
    });

    /// Waits until the avatars are created and returns them to the pool, even if creating one of them has failed.
    async Task DespawnAfter(Task[] spawns)
    {
        try { await Task.WhenAll(spawns); }
        finally { DespawnAll(); }
    }
}
