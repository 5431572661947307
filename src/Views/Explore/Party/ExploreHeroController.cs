using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Art.Magic;
using Game.Avatars;
using Game.Characters;
using Game.Explore.Land;
using Infrastructure.Logging;

namespace Game.Explore.Party;

/// Moves a character through a land. The first hero goes where the player steers, the others follow in a row, and any character can be sent along a path.
public sealed class ExploreHeroController : Component, IUpdate
{
    public const float Size = 1.6f;
    const float PATH_FOLLOW_SPEED = 5, PATH_POINT_TOLERANCE = .12f, Moving = .0001f, DustEvery = .16f;
    const float Width = 130, FadedAlpha = .35f, FadeSeconds = .2f, Room = 400;

    static readonly EffectEmitterConfig dust = new()
    {
        Drawing = "puff",
        Burst = 2,
        Width = 26,
        Y = 6,
        Life = new(.35f, .5f),
        Speed = new(14, 34),
        Direction = new(40, 140),
        Size = new(.16f, .28f),
        Opacity = new((0, .55f), (1, 0)),
        Growth = new((0, .6f), (1, 1.3f)),
    };

    ExplorePlayerController? player;
    ExploreHeroController? followHero;
    Trail? trail;
    (IReadOnlyList<Vector2> Points, int Next, TaskCompletionSource Done)? path;
    float untilDust;
    Group? fadeGroup;

    public required ICharacter Hero { get; init; }
    public required Canvas mainSortingGroup { get; init; }
    public required HeroSFX heroSfx { get; init; }
    public required HeroParticleEffects heroEffects { get; init; }

    /// The animated figure of the character. Null until it is loaded.
    public AvatarAnimationParams? Avatar { get; private set; }
    public Vector2 CurrentVelocity { get; private set; }
    public Vector2 Place { get; private set; }
    public float Height => Avatar is { } avatar ? avatar.Height * Size : 0;

    /// True to make this character translucent, so that the player sees objects behind him.
    public bool IsTranslucent { get; set; }

    public static ExploreHeroController Create(ISceneElement land, ICharacter hero, Vector2 place)
    {
        var root = land.Standing(hero.BaseData.CharClass, place);
        root.Get<Canvas>()!.IsGroup = true;
        return root.Add(new ExploreHeroController
        {
            Hero = hero,
            Place = place,
            mainSortingGroup = root.Get<Canvas>()!,
            heroSfx = root.Add(new HeroSFX()),
            heroEffects = root.Add(new HeroParticleEffects()),
        });
    }

    /// Places the character behind another one, or at the player's position if followHero is null.
    public void Init(ExplorePlayerController player, ExploreHeroController? followHero)
    {
        (this.player, this.followHero) = (player, followHero);
        trail = followHero is null ? null
            : new(followHero.Place, followHero.trail is { } before ? player.ArrivalBehind(followHero.Place, before.Direction) : player.ArrivalDirection);
        MoveTo(trail?.Place ?? player.InterpolatedPosition);
    }

    /// Loads the character's avatar from the pool. `poolTag` is the tag with which the caller can return all of its avatars at once. False if loading was
    /// cancelled or has failed.
    public async Task<bool> LoadHero(CancellationToken cancellation, IHeroesMemoryPool pool, string poolTag, bool shouldLookRight)
    {
        var avatar = await pool.SpawnHero(new(Hero.BaseData.id, Object)
        {
            character = Hero,
            scale = Size,
            shouldLookRight = shouldLookRight,
            heroSfx = heroSfx,
            heroParticlesEffects = heroEffects,
            heroAnimationsReferencedTransform = Object,
        }, poolTag);
        if (cancellation.IsCancellationRequested || !IsAlive)
        {
            if (avatar is not null) pool.Despawn(avatar);
            return false;
        }
        if (avatar is null)
        {
            VududuzLogger.LogReportedErrorOnce($"ExploreHeroController.LoadHero SpawnHero returned null (baseId={Hero.BaseData.id}, tag={poolTag})",
                "ExploreHeroController.spawnHeroNull");
            return false;
        }
        Avatar = avatar;
        avatar.Animations.SetIdleVariant(Hero.IsDragon ? IdleAnimationVariant.Variant1 : IdleAnimationVariant.Default);
        return true;
    }

    /// Lets the character walk along a path. Completes at the last point. If a new path is set before, the previous task never completes.
    public Task FollowPath(IReadOnlyList<Vector2> points)
    {
        if (points.Count == 0) return Task.CompletedTask;
        path = (points, 0, new());
        return path.Value.Done.Task;
    }

    public void Update()
    {
        if (Avatar is null) return;
        Fade();
        if (path is var (points, next, done)) StepAlong(points, next, done);
        else if (player is not null) Follow(player);
        KickUpDust();
    }

    /// True if the character covers more than half of an object with this height.
    public bool Covers(Vector2 place, float height)
    {
        var delta = (place - Place) * LandPlacementExtensions.Tile;
        return delta.Y > 0 && delta.Y + height / 2 < Height && MathF.Abs(delta.X) < Width / 2;
    }

    void Fade()
    {
        if (!IsTranslucent && fadeGroup is null) return;
        fadeGroup ??= Object.Add(new Group { Overflow = Room });
        fadeGroup.Alpha = Math.Clamp(fadeGroup.Alpha + (IsTranslucent ? -1 : 1) * Loop.Delta / FadeSeconds, FadedAlpha, 1);
    }

    /// Follows the player or the hero in front. When the player steps back, the heroes keep their direction and order.
    void Follow(ExplorePlayerController player)
    {
        var ahead = player.HasSteppedBack ? -1 : 1;
        if (trail is null || followHero is null)
        {
            CurrentVelocity = ahead * player.SmoothedVelocity;
            Walk(player.InterpolatedPosition, player.InterpolatedPosition);
            return;
        }
        trail.Follow(followHero.Place, followHero.CurrentVelocity, Loop.Delta);
        CurrentVelocity = ahead * trail.Velocity;
        Walk(trail.Place, trail.Goal);
    }

    void StepAlong(IReadOnlyList<Vector2> points, int next, TaskCompletionSource done)
    {
        var (before, delta) = (Place, points[next] - Place);
        var step = PATH_FOLLOW_SPEED * Loop.Delta;
        var place = delta.Length() <= step ? points[next] : Place + Vector2.Normalize(delta) * step;
        CurrentVelocity = Loop.Delta > 0 ? (place - before) / Loop.Delta : default;
        Walk(place, points[next]);
        if (Vector2.Distance(place, points[next]) <= PATH_POINT_TOLERANCE) next++;
        path = (points, next, done);
        if (next < points.Count) return;
        (path, CurrentVelocity) = (null, default);
        Walk(place, place);
        done.SetResult();
    }

    void Walk(Vector2 place, Vector2 goal)
    {
        var isMoving = CurrentVelocity.LengthSquared() > Moving;
        Avatar!.Animations.AnimateMovementManually(isMoving, Place * LandPlacementExtensions.Tile, goal * LandPlacementExtensions.Tile, CurrentVelocity);
        MoveTo(place);
    }

    void MoveTo(Vector2 place)
    {
        Place = place;
        Object.Position = place * LandPlacementExtensions.Tile;
        mainSortingGroup.Order = LandPlacementExtensions.SortingOrderAt(place.Y);
    }

    void KickUpDust()
    {
        if (CurrentVelocity.Length() < 1) return;
        untilDust -= Loop.Delta;
        if (untilDust > 0) return;
        untilDust = DustEvery;
        var puff = Object.Parent!.Standing("Dust", Place);
        puff.Particles(dust);
        puff.Destroy(after: .6);
    }
}
