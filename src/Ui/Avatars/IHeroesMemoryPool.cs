using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters;

namespace Game.Avatars;

/// A pool of avatars, the animated figures of characters, for all screens and battles.
public interface IHeroesMemoryPool
{
    readonly record struct Config(int baseId, SceneObject parentTransform)
    {
        public ICharacter? character { get; init; }
        public Vector2 locationPosition { get; init; }
        public float scale { get; init; } = 1;

        /// Called when the avatar's size is known, before it is drawn, so that the caller can adapt the layout.
        public Action<CharacterFigureTemplate>? fit { get; init; }
        public bool isDead { get; init; }
        public bool shouldLookRight { get; init; }

        /// True to draw and clip the avatar together with its surroundings. sortingLayerID and orderInLayer are ignored then.
        public bool setupMaskInteractions { get; init; }

        /// The layer on which the avatar is drawn. The default value means the layer for characters.
        public SortingLayer sortingLayerID { get; init; }
        public int orderInLayer { get; init; }
        public HeroSFX? heroSfx { get; init; }
        public HeroParticleEffects? heroParticlesEffects { get; init; }

        /// The object that moves when the avatar walks. Null for the avatar itself.
        public SceneObject? heroAnimationsReferencedTransform { get; init; }
    }

    /// Raised when an avatar is returned to the pool, with the tag that was passed to SpawnHero.
    event Action<AvatarAnimationParams, string?>? OnHeroDespawned;

    /// Takes an avatar from the pool. Completes when it is ready to be drawn, with null if its parent was destroyed meanwhile. All avatars with the same tag
    /// can be returned together. With shouldIgnoreLruCap, the character doesn't count towards the limit of characters whose avatars are kept in memory.
    Task<AvatarAnimationParams?> SpawnHero(Config config, string? tag, bool shouldIgnoreLruCap = false);
    void Despawn(AvatarAnimationParams hero);
    void DespawnAllByTag(string tag);

    /// Destroys all unused avatars, the animated figures of characters. Those in use are destroyed when they are returned to the pool.
    void Clear();
}
