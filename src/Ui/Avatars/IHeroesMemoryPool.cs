using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters;

namespace Game.Avatars;

/// Lends avatars to whoever shows characters, and keeps them between uses.
public interface IHeroesMemoryPool
{
    readonly record struct Config(int baseId, SceneObject parentTransform)
    {
        public ICharacter? character { get; init; }
        public Vector2 locationPosition { get; init; }
        public float scale { get; init; } = 1;

        /// Makes room once it is known how large somebody is, before he is drawn.
        public Action<AvatarTemplate>? fit { get; init; }
        public bool isDead { get; init; }
        public bool shouldLookRight { get; init; }

        /// It is drawn in its place among what stands around it, and cut off with that; layer and order mean nothing then.
        public bool setupMaskInteractions { get; init; }

        /// The default stands for that of the characters.
        public SortingLayer sortingLayerID { get; init; }
        public int orderInLayer { get; init; }
        public HeroSFX? heroSfx { get; init; }
        public HeroParticleEffects? heroParticlesEffects { get; init; }

        /// What moves when the avatar walks, if not the avatar itself.
        public SceneObject? heroAnimationsReferencedTransform { get; init; }
    }

    /// With the tag under which it was lent.
    event Action<AvatarAnimationParams, string?>? OnHeroDespawned;

    /// Ends when the avatar can be drawn. None if its parent has gone by then.
    Task<AvatarAnimationParams?> SpawnHero(Config config, string? tag, bool shouldIgnoreLruCap = false);
    void Despawn(AvatarAnimationParams hero);
    void DespawnAllByTag(string tag);

    /// Destroys those that wait; the others are destroyed when they come back.
    void Clear();
}
