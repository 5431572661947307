/*
 * Checks the lending of avatars: what a returned one looks like when lent again, how many are
 * kept, and who is told. The tests spawn through the Arena, return avatars singly or by tag, and
 * run a few frames before looking at what is still alive. FailingPool wraps the real pool to make
 * one character fail during preloading.
 */
using Engine.Building;
using Game.Avatars;
using Game.Shell;
using SkiaSharp;
using Xunit;

namespace Tests.Avatars;

public class AvatarPoolTests
{
    readonly Arena arena = new();

    [Fact]
    public void Who_comes_back_dead_or_walking_is_lent_again_as_new()
    {
        var hero = arena.Spawn("aldric", tag: "battle");
        arena.Watch(arena.Begin(() => hero.AnimateHeroDeath(default)));
        // The walk is cut off after .1 seconds by the return to the pool, and must still end as a
        // success rather than hang.
        var walk = arena.Begin(() => hero.MoveToTarget([new(900, 0)], default));
        arena.Host.Run(seconds: .1);
        arena.Pool.DespawnAllByTag("battle");

        // The same object proves it was reused; position, state and tint then show that nothing of
        // death or walk remains.
        Assert.Same(hero, arena.Spawn("aldric", x: 5));
        arena.Host.Run(seconds: .5);
        Assert.True(walk.IsCompletedSuccessfully);
        Assert.Equal((5, "Idle", SKColors.White), (hero.Object.Position.X, hero.Animator.Current, hero.AnimationParams.Actor.Tint));
    }

    [Fact]
    public void Five_of_a_kind_are_kept_and_each_return_is_told_once()
    {
        var told = new List<string?>();
        arena.Pool.OnHeroDespawned += (_, tag) => told.Add(tag);
        var six = Enumerable.Range(0, 6).Select(_ => arena.Spawn("pip", tag: "crowd")).ToArray();
        var other = arena.Spawn("pip", tag: "other");
        arena.Pool.DespawnAllByTag("crowd");
        // Already returned with the crowd, so this second return must not add a seventh message.
        arena.Pool.Despawn(six[3].AnimationParams);
        arena.Host.Run(seconds: .1);
        // Six came back and five are kept.
        Assert.Equal(5, six.Count(hero => hero.IsAlive));
        Assert.Equal(Enumerable.Repeat("crowd", 6), told);

        Assert.True(arena.Host.Run(arena.Host.Services.Get<ILowMemoryHandler>().FreeMemoryAsync));
        arena.Host.Run(seconds: .1);
        // Freeing memory destroys those waiting in the pool but spares the one still lent.
        Assert.True(other.IsOn && !six.Any(hero => hero.IsAlive));
        arena.Pool.DespawnAllByTag("other");
        arena.Host.Run(seconds: .1);
        // After that, even the last one is not kept when it returns.
        Assert.False(other.IsAlive);
    }

    [Fact]
    public void A_screen_that_goes_while_it_waits_gets_nobody()
    {
        var screen = arena.Ground.Child("Screen");
        screen.Destroy();
        arena.Host.Run(seconds: .1);
        // A destroyed parent gives null, not an exception.
        Assert.Null(arena.Host.Run(() => arena.Pool.SpawnHero(new(RealContent.IdOf("pip"), screen), "screen")));
    }

    [Fact]
    public void The_preloader_hands_all_back_although_one_fails()
    {
        var pool = new FailingPool(arena.Pool, failing: 66);
        var preloader = arena.Host.Services.Create<HeroesPreloader>(pool);
        var back = 0;
        // Listens to the inner pool, since the wrapper drops its subscribers.
        arena.Pool.OnHeroDespawned += (_, _) => back++;
        Assert.Throws<IOException>(() => arena.Host.Run(preloader.PreloadTutorialHeroes));
        // The wrapper would still fail for 66, yet this second call has to finish without an
        // exception. The 12 returns belong to both calls together.
        arena.Host.Run(preloader.PreloadTutorialHeroes);
        Assert.Equal(12, back);
    }

    [Theory, InlineData(2047, 40), InlineData(3072, 45), InlineData(4096, 60)]
    public void More_memory_keeps_more_characters(int megabytes, int cap) => Assert.Equal(cap, HeroesMemoryPool.CapFor(megabytes));

    sealed class FailingPool(IHeroesMemoryPool pool, int failing) : IHeroesMemoryPool
    {
        public event Action<AvatarAnimationParams, string?>? OnHeroDespawned { add { } remove { } }

        /// <summary>
        /// Throws at the call itself, before there is a task to await; all other characters come
        /// from the real pool.
        /// </summary>
        public Task<AvatarAnimationParams?> SpawnHero(IHeroesMemoryPool.Config config, string? tag, bool shouldIgnoreLruCap)
            => config.baseId == failing ? throw new IOException() : pool.SpawnHero(config, tag);

        public void Despawn(AvatarAnimationParams hero) => pool.Despawn(hero);
        public void DespawnAllByTag(string tag) => pool.DespawnAllByTag(tag);
        public void Clear() => pool.Clear();
    }
}
