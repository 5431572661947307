/*
 * Lends avatars to screens and battles from one pool per character, keyed by base id, and creates
 * them on demand. SpawnHero finds or makes the pool, waits for an avatar, then attaches it to the
 * caller's parent and records its tag; Despawn reverses this and parks the avatar under Holder.
 * The pools dictionary holds the pools, while recent only decides which of them is evicted when
 * too many characters are in use. An avatar whose pool has gone in the meantime is destroyed on
 * its return. Clear does nothing while a spawn is under way.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Avatars.Vfx;
using Game.Shell;
using Infrastructure.Caches;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Pools;
using static Game.Avatars.IHeroesMemoryPool;

namespace Game.Avatars;

public sealed class HeroesMemoryPool : IHeroesMemoryPool, IDisposable
{
    const int SINGLE_POOL_SIZE = 5, MIN_POOL_SIZE = 40, POOL_SIZE_PER_GB = 15;
    readonly Scene gameScene;
    readonly ILowMemoryHandler lowMemoryHandler;
    readonly Dictionary<int, VududuzGenericPool<AvatarAnimationParams>> pools = [];
    readonly LruCache<int, VududuzGenericPool<AvatarAnimationParams>> recent;
    /// <summary>
    /// Holds only lent avatars that have a tag, in the order in which they were tagged, which
    /// DespawnAllByTag reverses.
    /// </summary>
    readonly OrderedDictionary<AvatarAnimationParams, string> tags = [];
    /// <summary>
    /// Number of SpawnHero calls that haven't finished. Clear checks it, because a spawn keeps
    /// using its pool across awaits.
    /// </summary>
    int spawning;

    public HeroesMemoryPool(Scene gameScene, ILowMemoryHandler lowMemoryHandler)
    {
        this.gameScene = gameScene;
        var cap = CapFor(Memory.Megabytes);
        // The cap counts characters, not avatars. An evicted pool is also removed from pools, so
        // the next spawn of that character makes a new one and loads its template again.
        recent = new(cap, (baseId, pool) =>
        {
            pool.Drain();
            pools.Remove(baseId);
        });
        this.lowMemoryHandler = lowMemoryHandler;
        lowMemoryHandler.CachesReleased += Clear;
        BugsnagWrapper.Breadcrumb($"Initialized pool size to {cap}");
    }

    public event Action<AvatarAnimationParams, string?>? OnHeroDespawned;

    SceneObject Holder => field ??= gameScene.Root.Child(nameof(HeroesMemoryPool));

    /// The number of characters whose avatars are kept, depending on the device's memory.
    public static int CapFor(int megabytes) => Math.Max(MIN_POOL_SIZE, POOL_SIZE_PER_GB * (megabytes / 1024));

    /// <summary>
    /// Only ends the subscription, through which the handler would otherwise keep this object
    /// referenced. Avatars are left as they are.
    /// </summary>
    public void Dispose() => lowMemoryHandler.CachesReleased -= Clear;

    public async Task<AvatarAnimationParams?> SpawnHero(Config config, string? tag, bool shouldIgnoreLruCap = false)
    {
        spawning++;
        try
        {
            var pool = PoolOf(config.baseId);
            // With shouldIgnoreLruCap, a new pool is known to pools alone, so the limit can't
            // evict it; it stays until Clear, or until a normal spawn of the same character enters
            // it here.
            if (!shouldIgnoreLruCap) recent.Set(config.baseId, pool);
            var avatar = await pool.SpawnAsync();
            config.fit?.Invoke(avatar.Template);
            if (config.parentTransform is { IsAlive: true, Scene: not null } parent)
                await parent.PrepareActors([avatar.Template.Name], avatar.Template.ActorHeight * config.scale);
            // The parent may have been destroyed during the awaits above. The avatar has no tag
            // yet and nobody has received it, so it goes back without raising OnHeroDespawned.
            if (!config.parentTransform.IsAlive)
            {
                TakeBack(avatar);
                return null;
            }
            Apply(config, avatar);
            if (tag is not null) tags[avatar] = tag;
            return avatar;
        }
        finally { spawning--; }
    }

    public void Despawn(AvatarAnimationParams hero)
    {
        // An avatar under Holder has already been returned, so a second call does nothing and
        // raises no event.
        if (hero.Object.Parent == Holder) return;
        tags.Remove(hero, out var tag);
        if (hero.IsAlive) ClearReferences(hero);
        TakeBack(hero);
        OnHeroDespawned?.Invoke(hero, tag);
    }

    public void DespawnAllByTag(string tag)
    {
        // The array is a copy, needed because Despawn removes entries from tags during the loop.
        foreach (var (avatar, _) in tags.Where(lent => lent.Value == tag).Reverse().ToArray()) Despawn(avatar);
    }

    public void Clear()
    {
        if (spawning > 0)
        {
            VududuzLogger.LogWarning("Warning: attempted to clear while spawning.");
            return;
        }
        // Goes through pools rather than recent, since pools spawned with shouldIgnoreLruCap may
        // be missing from recent.
        foreach (var pool in pools.Values) pool.Drain();
        recent.Clear();
        pools.Clear();
    }

    VududuzGenericPool<AvatarAnimationParams> PoolOf(int baseId)
    {
        if (pools.TryGetValue(baseId, out var pool)) return pool;
        // cached, so that further avatars of the character are created without waiting for another thread
        CharacterFigureTemplate? template = null;
        return pools[baseId] = new(SINGLE_POOL_SIZE, createObject: null, isValid: avatar => avatar.IsAlive, lazyInit: true,
            destroying: avatar => avatar.Object.Destroy(), createObjectAsync: async () => Create(template ??= await Load(baseId)));
    }

    async Task<CharacterFigureTemplate> Load(int baseId)
    {
        var template = await CharacterFigureTemplate.Load(baseId);
        await VfxLibrary.PrepareDyed(gameScene.Pictures, template.Glow);
        return template;
    }

    /// Creates an avatar in the main scene, whose services exist as long as the game.
    AvatarAnimationParams Create(CharacterFigureTemplate template)
    {
        var avatar = template.Instantiate();
        Holder.Add(avatar.Object);
        return avatar;
    }

    static void Apply(Config config, AvatarAnimationParams avatar)
    {
        config.parentTransform.Add(avatar.Object);
        (avatar.Object.Position, avatar.Object.Scale) = (config.locationPosition, new(config.scale));
        // The direction is kept in the sign of Scale.X, so it must be set after the scale: with
        // scale 2 and false, X goes from 2 to -2.
        avatar.Facing.shouldLookRight = config.shouldLookRight;
        avatar.SortingGroup.Layer = config.sortingLayerID == SortingLayer.Default ? SortingLayer.Characters : config.sortingLayerID;
        avatar.SortingGroup.Order = config.orderInLayer;
        avatar.SortingGroup.IsInline = config.setupMaskInteractions;
        avatar.InitAfterSpawn(config.character);
        avatar.Colors.RestoreOriginalColors();
        avatar.Object.SetActive(true);
        avatar.Animations.Init(config.character, config.heroAnimationsReferencedTransform, config.heroParticlesEffects, config.heroSfx);
        avatar.Animations.HeroDead(config.isDead);
    }

    void TakeBack(AvatarAnimationParams avatar)
    {
        // Without a pool for the character, after an eviction or Clear, the result is null, which
        // also differs from true, so the avatar is destroyed.
        if (pools.GetValueOrDefault(avatar.CharacterId)?.Despawn(avatar) != true) avatar.Object.Destroy();
    }

    /// Clears the references to the character and its parent, which would otherwise keep a whole battle in memory.
    void ClearReferences(AvatarAnimationParams avatar)
    {
        avatar.Animations.Init(null, null, null, null);
        avatar.InitAfterSpawn(null);
        avatar.Object.SetActive(false);
        // This move is what marks the avatar as returned for the check in Despawn.
        Holder.Add(avatar.Object);
    }
}
