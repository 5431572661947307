/*
 * Sets hero avatars to work in a test arena and checks what lies on the ground, which animator
 * state runs and how long an animation takes. A test spawns its heroes, starts an animation
 * through arena.Begin, which hands back the running task, and passes that task to arena.Watch,
 * often with a check to make along the way. Host.Run then moves time on, so that leftovers can be
 * looked for. Each test builds an arena of its own.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Game.Avatars;
using Game.Avatars.Vfx;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Spare;
using Game.StaticData;
using Xunit;
using static Game.Characters.Abilities.AbilityVfxBaseData;

namespace Tests.Avatars;

public class AvatarTests
{
    /// <summary>
    /// Sorted by X, because the projectile test compares the first points of this array with the
    /// hits sorted by X. With one hit expected, that is (-224, 300).
    /// </summary>
    static readonly Vector2[] three = [new(-224, 300), new(0, 400), new(224, 300)];

    [Theory, InlineData(true), InlineData(false)]
    public void A_blow_shows_nothing_before_its_key_frame_and_leaves_nothing_behind(bool hasVfxPool)
    {
        var arena = new Arena(hasVfxPool);
        var hero = arena.Spawn("aldric");
        var hasStruck = false;
        hero.AnimationParams.OnAttackKeyFrame += () => hasStruck = true;
        var blow = arena.Begin(() => hero.AnimatePerformAbility([new(112, 0)], new() { TargetCharacterEffectRef = "slash" }, null, default));
        arena.Watch(blow, () => Assert.True(hasStruck || arena.Effects is []));
        Assert.Equal(["slash"], arena.Effects);
        Assert.True(hero.AnimationParams.Facing.shouldLookRight);

        arena.Host.Run(seconds: 1);
        // One child is left, the hero; the slash must have gone from the ground with the pool as
        // well as without it.
        Assert.Single(arena.Ground.Children);
        Assert.True(hero.IsIdleOrGone());
        Assert.Empty(arena.Host.Errors);
    }

    [Theory]
    [InlineData(ProjectileType.Single, 1, 1), InlineData(ProjectileType.PerTarget, 3, 3)]
    [InlineData(ProjectileType.Chain, 3, 1), InlineData(ProjectileType.FromRandomLocations, 3, 3)]
    public void An_ability_ends_when_its_projectiles_have_landed(ProjectileType type, int hits, int atOnce)
    {
        var arena = new Arena();
        var (hero, struck, most) = (arena.Spawn("robin"), new List<Vector2>(), 0);
        var vfxData = new AbilityVfxBaseData { AnimationType = CharacterAbilityAnimationType.Ranged, ProjectileTemplateRef = "arrow", projectileType = type };
        // Keeps the highest number of arrows seen in flight at once. This is what tells Chain from
        // PerTarget: both hit three points, but a chain has one arrow in the air at a time.
        arena.Watch(arena.Begin(() => hero.AnimatePerformAbility(three, vfxData, struck.Add, default)), () => most = Math.Max(most, arena.Flying.Length));
        Assert.Equal(three[..hits], struck.OrderBy(point => point.X));
        Assert.Equal(atOnce, most);
        arena.Host.Run(seconds: 2);
        Assert.Single(arena.Ground.Children);
    }

    [Fact]
    public void A_projectile_that_is_called_off_hits_nobody_and_goes()
    {
        var arena = new Arena();
        using var retreat = new CancellationTokenSource();
        var (hero, struck) = (arena.Spawn("ravka"), new List<Vector2>());
        var ability = arena.Begin(() => hero.AnimatePerformAbility(three, new() { ProjectileTemplateRef = "fireball" }, struck.Add, retreat.Token));
        while (arena.Flying is []) arena.Host.Run(seconds: .01);
        // Called off as soon as the first fireball is in the air, so a hit would still follow if
        // the token were ignored.
        retreat.Cancel();
        arena.Host.Run(seconds: 2);
        Assert.True(ability.IsCanceled);
        Assert.Empty(struck);
        Assert.Single(arena.Ground.Children);
    }

    [Fact]
    public void Who_has_no_picture_and_no_effects_strikes_all_the_same()
    {
        var arena = new Arena();
        var nobody = arena.Host.Run(() => arena.Pool.SpawnHero(new(987654, arena.Ground), null))!.Animations;
        var vfxData = new AbilityVfxBaseData { ActingCharacterEffectRef = "none", ProjectileTemplateRef = "such", TargetCharacterEffectRef = "thing" };
        // Missing pictures and effects must neither shorten the ability to nothing nor leave it
        // hanging, hence a lower and an upper bound on the time.
        Assert.InRange(arena.Watch(arena.Begin(() => nobody.AnimatePerformAbility(three, vfxData, null, default))), .3, .6);
        arena.Watch(arena.Begin(() => nobody.AnimateHeroDeath(default)));
        Assert.Empty(arena.Host.Errors);
    }

    /// <summary>
    /// A block gives Guard, but a hit that is critical as well as blocked gives Hurt.
    /// </summary>
    [Theory, InlineData(false, false, "Hurt", true), InlineData(false, true, "Guard", true), InlineData(true, true, "Hurt", false)]
    public void The_camera_shakes_if_a_hit_asks_for_it_and_comes_to_rest_when_it_is_called_off(bool isCritical, bool isBlocked, string state, bool shakes)
    {
        var arena = new Arena();
        using var retreat = new CancellationTokenSource();
        var hero = arena.Spawn("aldric");
        arena.Begin(() => hero.AnimateHeroHit(new() { ShouldShakeCameraOnTarget = shakes }, new(10, isCritical, isBlocked), retreat.Token));
        // Read with no Host.Run since Begin, so the state and the shaking have to be there at
        // once.
        Assert.Equal((state, shakes), (hero.Animator.Current, arena.Camera.IsShaking));
        retreat.Cancel();
        arena.Host.Run(seconds: 1);
        Assert.False(arena.Camera.IsShaking);
    }

    [Fact]
    public void A_walk_keeps_to_its_path_and_ends_on_the_spot()
    {
        var arena = new Arena();
        var hero = arena.Spawn("aldric");
        var walk = arena.Begin(() => hero.MoveToTarget([new(0, 0), new(112, 0), new(112, 104), new(0, 104)], default));
        // The path has three straight legs, so a point on it has Y 0, Y 104 or X 112. A cut corner
        // such as (100, 10) meets none of these and fails.
        var seconds = arena.Watch(walk, () => Assert.True(hero.Animator.Current == "Walk" && hero.Object.Position is { Y: 0 or 104 } or { X: 112 }));
        Assert.InRange(seconds, .65, .8);
        Assert.Equal((new(0, 104), false, true), (hero.Object.Position, hero.AnimationParams.Facing.shouldLookRight, hero.IsIdleOrGone()));
    }

    [Fact]
    public void The_last_status_is_seen_until_it_ends_or_its_bearer_falls()
    {
        var arena = new Arena();
        var hero = arena.Spawn("aldric");
        var context = hero.Character!.ContextData;
        Assert.Equal("Freeze ice", After(() => Add("Frozen")));
        Assert.Equal("Reel stars", After(() => Add("Stunned")));
        // The older status comes back into view once the newer one ends, and a status like Attack
        // Up below leaves it there.
        Assert.Equal("Freeze ice", After(() => context.RemoveStatusByName("Stunned")));
        Assert.Equal("Freeze ice", After(() => Add("Attack Up")));
        Assert.Equal("Idle ", After(() => hero.Character.CurrHealth = 0));

        void Add(string name)
            => context.AddStatus(DataLoader.gamesStaticData.CharacterStatusesBaseData.GetStatus(name)!, new StatusSource { duration = 1 }, false, true);

        string After(Action change)
        {
            change();
            arena.Host.Run(seconds: 8);
            return $"{hero.Animator.Current} {string.Join(' ', arena.Effects)}";
        }
    }

    [Fact]
    public void Who_comes_out_of_a_battle_frozen_cheers_all_the_same()
    {
        var arena = new Arena();
        var hero = arena.Spawn("aldric").Character!;
        hero.ContextData.AddStatus(DataLoader.gamesStaticData.CharacterStatusesBaseData.GetStatus("Frozen")!, new StatusSource { duration = 1 }, false, true);
        // Gives the new avatar the very character that was frozen above, so the status is there
        // from the moment it spawns.
        var winner = arena.Host.Run(() => arena.Pool.SpawnHero(new(RealContent.IdOf("aldric"), arena.Ground) { character = hero }, null))!;
        arena.Host.Run(seconds: .5);
        Assert.Equal("Idle", winner.Animator.Current);
    }

    [Fact]
    public void The_lower_avatar_is_drawn_over_the_higher()
    {
        var arena = new Arena();
        arena.Ground.Add(new AvatarSortgroup());
        HeroAnimations[] crowd = [arena.Spawn("pip", y: 0), arena.Spawn("pip", y: -10), arena.Spawn("pip", y: 20)];
        arena.Host.Run(seconds: .1);
        // Sorted from high to low: Y 20 gets 0, Y 0 gets 1 and Y -10 gets 2, and a greater number
        // is drawn later.
        Assert.Equal([1, 2, 0], crowd.Select(hero => hero.AnimationParams.SortingGroup.Order));
    }

    [Theory, InlineData(1, 0, "arrow", 90, 1), InlineData(0, 1, "turn", 0, -1), InlineData(0, -1, "turn", 0, 1)]
    public void A_mark_shows_where_the_way_goes_on(float x, float y, string shown, float angle, float flip)
    {
        var place = new Arena().Ground.Child("Mark");
        var mark = place.Add(new HeroPathMark { Xsprite = place.Child("goal"), arrowSprite = place.Child("arrow"), turnSprite = place.Child("turn") });
        // The first direction stays at (-1, 0): its opposite gives the arrow, while a direction at
        // right angles gives the turn, mirrored by the sign of Y.
        mark.UpdateRotation(new(-1, 0), new(x, y), isFinalMark: false);
        Assert.Equal((shown, angle, flip), (place.Children.Single(child => child.IsActive).Name, place.Rotation, mark.turnSprite.Scale.Y));
    }

    [Fact]
    public void An_effect_is_used_again_and_who_kept_it_cannot_end_it_then()
    {
        var arena = new Arena();
        var (one, other) = (arena.Spawn("aldric"), arena.Spawn("pip", x: 112));
        one.PlayVfx("heal");
        one.PlayVfx("heal");
        // Single shows that the second call added no further active instance.
        var first = arena.Ground.GetAll<VfxInstance>(includeInactive: false).Single();
        arena.Host.Run(seconds: 2);
        other.PlayVfx("heal");
        // The effect has passed to the other hero by now, so despawning its former user must leave
        // it playing at X 112.
        arena.Pool.Despawn(one.AnimationParams);
        arena.Host.Run(seconds: .2);
        Assert.Same(first, arena.Ground.GetAll<VfxInstance>(includeInactive: false).Single());
        Assert.Equal(112, first.WorldPosition.X);
    }
}
