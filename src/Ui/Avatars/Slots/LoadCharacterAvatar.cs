using System.Numerics;
using Engine;
using Game.Characters;
using Infrastructure.Waiting;

namespace Game.Avatars.Slots;

/// A slot for an avatar on a screen. The avatar is drawn together with the slot's surroundings, so it also appears and disappears with them.
public sealed class LoadCharacterAvatar : Component, IUpdate
{
    const float FadeInSpeed = 10;
    IHeroesMemoryPool? pool;
    bool isLoadingFromPool;

    public bool allowPressing { get; set; } = true;
    public SceneObject? missingAvatar { get; init; }
    public SceneObject? shadow { get; init; }
    public SceneObject? NotificationImage { get; init; }

    /// Called when the player clicks the displayed character. Reset when the character is removed.
    public Action<LoadCharacterAvatar>? onCharacterActionPressed { get; set; }

    public AvatarAnimationParams? Avatar { get; private set; }
    public SceneObject? Hero => Avatar?.Object;
    public HeroAnimations? HeroAnimations => Avatar?.Animations;
    public ICharacter? Character => Avatar?.Character;
    public int CharacterBaseId => Avatar?.CharacterId ?? 0;
    public bool IsDead { get; private set; }

    /// Loads the animated figure of a character after previous loads are completed. Null if cancelled. All figures with the same poolTag can be released
    /// together. giantHeight limits the height of large figures, room is the size of a frame into which the figure must fit.
    public async Task<AvatarAnimationParams?> LoadFromPool(CancellationToken cancellationToken, IHeroesMemoryPool heroesMemoryPool, int baseId, string poolTag,
        ICharacter? character, bool shouldLookRight = true, float scale = 1, Vector2 position = default, bool isDead = false,
        bool shouldIgnoreLruCap = false, bool shouldFadeIn = true, float? giantHeight = null, Vector2? room = null)
    {
        while (isLoadingFromPool && !cancellationToken.IsCancellationRequested) await Loop.Next();
        if (cancellationToken.IsCancellationRequested) return null;
        var isAnother = CharacterBaseId != baseId;
        isLoadingFromPool = true;
        try
        {
            ClearCharacter();
            var config = new IHeroesMemoryPool.Config(baseId, Object)
            {
                character = character,
                locationPosition = position,
                scale = scale,
                fit = giantHeight is { } height ? template => Object.Scale = new(template.ShareOfStage(scale, height))
                    : room is { } frame ? template => Object.Scale = new(template.ShareOfFrame(scale, frame)) : null,
                isDead = isDead,
                shouldLookRight = shouldLookRight,
                setupMaskInteractions = true,
            };
            if (await heroesMemoryPool.SpawnHero(config, poolTag, shouldIgnoreLruCap) is not { } avatar) return null;
            (pool, Avatar, IsDead) = (heroesMemoryPool, avatar, isDead);
            pool.OnHeroDespawned += OnDespawnHeroObject;
            missingAvatar?.SetActive(character is null);
            if (cancellationToken.IsCancellationRequested) ClearCharacter();
            else if (shouldFadeIn && isAnother) avatar.Animations.FadeIn(FadeInSpeed).Forget();
            return Avatar;
        }
        finally { isLoadingFromPool = false; }
    }

    /// Shows any character by its id, for rows of lists. poolTag is the name under which the avatar is taken from the pool, so that all avatars with this
    /// name can be returned together.
    public void LoadAsListPanelCharacter(int characterId, CharacterAvatarConfiguration avatarConfig, IHeroesMemoryPool heroesMemoryPool, string poolTag)
        => LoadFromPool(DestroyToken, heroesMemoryPool, characterId, poolTag, null, shouldLookRight: false, avatarConfig.Scale, avatarConfig.PositioningDelta,
            room: avatarConfig.Room).Forget();

    public void ClearCharacter()
    {
        if (Avatar is not null) pool!.Despawn(Avatar);
    }

    public void ToggleShadow(bool show) => shadow?.SetActive(show);

    public void UpdateAvatarState(bool forceUpdate, bool isDead)
    {
        if (Avatar is null || isDead == IsDead && !forceUpdate) return;
        IsDead = isDead;
        Avatar.Animations.HeroDead(isDead);
        ToggleShadow(!isDead);
    }

    public void AvatarClicked()
    {
        if (allowPressing) onCharacterActionPressed?.Invoke(this);
    }

    /// Shows the avatar as dead when its character dies. If the character is revived, UpdateAvatarState must be called.
    public void Update()
    {
        if (Character is { CurrHealth: 0 }) UpdateAvatarState(forceUpdate: false, isDead: true);
    }

    protected override void OnDestroy() => ClearCharacter();

    void OnDespawnHeroObject(AvatarAnimationParams avatar, string? tag)
    {
        if (avatar != Avatar) return;
        pool!.OnHeroDespawned -= OnDespawnHeroObject;
        (Avatar, onCharacterActionPressed, IsDead) = (null, null, false);
    }
}
